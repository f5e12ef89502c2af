/*
 * Shows the feedback form and closes the page once the shop has accepted it. One controller is
 * shared by the questions, the contact fields and the submit button. Choices redraw the questions
 * through it, and a tap on the button has it check and send everything.
 */
import { useRef } from 'react';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import { SupportDetails } from '@/shop/shopper/session_details';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { ProfileButton } from '@/core/widgets/buttons';
import { Chevron } from '@/core/widgets/chevron';
import { showFirstProblem } from '@/core/forms/first_problem';
import { VemraForm } from '@/core/forms/vemra_form';
import { launchUrl } from '@/platform/browser';
import { hideKeyBoard } from '@/platform/keyboard';
import { ProfileTextField } from '@/screens/account/profile_textfield';
import { FeedbackController } from './feedback_controller';
import { questions, reason } from './feedback_questions';
import { PhoneField } from './phone_field';
import { QuestionRadioField } from './question_radio_field';
import styles from './share_feedback_page.module.css';

/** Asks what a shopper thinks of the shop. */
export default function ShareFeedbackPage() {
  const context = usePageContext();
  // Belongs to this page, so a newly opened page starts with unanswered questions.
  const feedback = useOwnModel(() => new FeedbackController());
  const form = useRef<HTMLFormElement>(null);

  const submit = async () => {
    hideKeyBoard();
    // False may mean missing answers or a refusal by the shop. Either way the page stays open with
    // everything she has entered.
    if (await feedback.getFeedbackForm()) return context.close();
    // Gets the whole form element, as the questions lie outside the VemraForm that holds the typed
    // fields.
    await showFirstProblem(form.current);
  };
  // The browser's own checks and its submission are switched off. Otherwise submitting the form
  // would load a page anew and lose the answers; sending goes through the button's onTap.
  return (
    <PageFrame title="Share Feedback" screenView="Share Feedback" showWhatsapp={false}>
      <main className={styles.body}>
        <form
          ref={form}
          className={styles.form}
          noValidate
          onSubmit={(event) => event.preventDefault()}
        >
          <p className={styles.introduction}>
            At Vemra, we are constantly trying to improve our merchandise and customer service. We
            would like to hear your feedback and any recommendations you may have on our online
            shopping experience.
          </p>
          <Questions feedback={feedback} />
          <Contact feedback={feedback} />
          <Note />
          <ProfileButton label="Submit feedback" onTap={() => void submit()} />
        </form>
      </main>
    </PageFrame>
  );
}

/**
 * Draws the answers that are chosen rather than typed. None of them counts as missing until the
 * first attempt to send, so a fresh form shows no marks; after that, a mark goes away as soon as
 * its question is answered.
 */
function Questions({ feedback }: { feedback: FeedbackController }) {
  // Listens to the whole controller, not to the two values alone, because the answers are also
  // read from it by field name below.
  const { isChecked, hearAbout } = useModel(feedback);
  return (
    <>
      {questions.map(({ field, text, options }) => (
        <QuestionRadioField
          key={field}
          question={text}
          options={options}
          value={feedback[field]}
          isMissing={isChecked && !feedback[field]}
          onChanged={(value) => feedback.choose(field, value)}
        />
      ))}
      <label className={styles.reason}>
        How did you hear about us?*
        <select
          value={hearAbout}
          aria-invalid={isChecked && !hearAbout}
          onChange={({ target }) => feedback.choose('hearAbout', target.value)}
        >
          <option value="" disabled>
            Select Reason
          </option>
          {reason.map((way) => (
            <option key={way}>{way}</option>
          ))}
        </select>
        <Chevron />
      </label>
    </>
  );
}

/**
 * Needs no listener of its own: each text lives in the notifier passed to its field, and the
 * controller reads them when sending. The formKey ties these fields to checkForm, whose validation
 * would not reach them without it.
 */
function Contact({ feedback }: { feedback: FeedbackController }) {
  return (
    <VemraForm formKey={feedback.formKey} autoValidate={false}>
      <ProfileTextField
        controller={feedback.suggestionController}
        label="Addition Comment"
        hint="Please include any recommendations on how we can improve our user experience in the box below."
        keyboardType="multiline"
        lines={5}
      />
      <ProfileTextField
        controller={feedback.nameController}
        label="Name*"
        hint="Name here"
        keyboardType="name"
      />
      <ProfileTextField
        controller={feedback.emailController}
        label="Email*"
        hint="Email here"
        keyboardType="email"
      />
      <PhoneField feedback={feedback} />
    </VemraForm>
  );
}

function Note() {
  // Text and link come from one call, so the address shown and the one opened belong together.
  const { text, link } = SupportDetails.mail();
  return (
    <div className={styles.note}>
      <strong>Note:</strong>
      <p>
        If you have any complaint and would like us to get back to you, then please email us at{' '}
        <button type="button" onClick={() => void launchUrl(link)}>
          {text}
        </button>
      </p>
    </div>
  );
}
