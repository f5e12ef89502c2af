/*
 * Shows a card's picture, its HTML text and an enquiry form below the text. Links in the text open
 * in a web view page of the app. In the form, `FormProvider` holds the texts and sends them, while
 * `FormKey` checks the fields and resets them. A submit goes through the check first, then the
 * sending, then the reset.
 */
import { useState } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { WebViewContainer } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { SafeHtml } from '@/core/utils/safe_html';
import { VemraButtons } from '@/core/widgets/buttons';
import { CustomImage } from '@/screens/frame/custom_image';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { FormKey, VemraForm } from '@/core/forms/vemra_form';
import { hideKeyBoard } from '@/platform/keyboard';
import type { Place } from '../../open_block';
import { Block, type BlockProps } from '../block';
import { FormProvider } from './forms_provider';
import styles from './html_layout.module.css';

/** A picture, a text by the stylists, and a form to write to them. */
export function HTMLLayout({ card, ...place }: BlockProps) {
  const context = usePageContext();
  const { image, heading, sub_heading } = card;
  // The card's heading becomes the title of the web view, whichever link was tapped.
  const openPage = (url: string) =>
    void routePushTo(context, WebViewContainer({ url, title: heading }));
  return (
    <Block>
      <div className={styles.layout}>
        <div className={styles.picture}>
          <CustomImage url={image} />
        </div>
        <div className={styles.card}>
          <h2 className={styles.heading}>{heading}</h2>
          <SafeHtml className={styles.text} html={sub_heading} onLink={openPage} />
          <EnquiryForm {...place} heading={heading} />
        </div>
      </div>
    </Block>
  );
}

/**
 * `heading` is kept apart from the place because `submitWeddingForm` takes it as an argument of
 * its own.
 */
function EnquiryForm({ heading, ...place }: Place & { heading?: string }) {
  // The provider and the key are each made once and kept between renders, since the fields are
  // bound to these very objects.
  const [form] = useState(() => new FormProvider());
  const [formKey] = useState(() => new FormKey());
  const submit = async () => {
    hideKeyBoard();
    // With an invalid field nothing is sent and the texts stay; a number such as 981 gets its
    // message at the field.
    if (!formKey.validate()) return;
    // The provider has already emptied the texts when it returns true, so the reset comes last and
    // clears the messages that empty fields would otherwise show. After a refusal neither happens,
    // and the shopper can send the same texts again.
    if (await form.submitWeddingForm(place, heading)) formKey.reset();
  };
  return (
    <VemraForm formKey={formKey}>
      <div className={styles.fields}>
        <VemraTextFormField
          noTitle={false}
          controller={form.email}
          keyboardType="email"
          hint="Email here"
        />
        <VemraTextFormField
          noTitle={false}
          controller={form.contactNumber}
          keyboardType="phone"
          hint="Contact Number here"
        />
        <VemraTextFormField
          noTitle={false}
          controller={form.message}
          keyboardType="text"
          hint="Message ( 150 Letters Max )"
          minLine={4}
          maxLength={150}
          filled
          contentPadding="8px 12px"
        />
      </div>
      <div className={styles.submit}>
        <VemraButtons label="SUBMIT" size="tall" onTap={() => void submit()} />
      </div>
    </VemraForm>
  );
}
