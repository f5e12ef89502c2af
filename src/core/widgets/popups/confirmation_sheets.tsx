import { usePageContext } from '@/core/navigation/navigator/page_context';
import { ProfileButton } from '@/core/widgets/buttons';
import { CustomImage } from '@/core/widgets/custom_image';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './confirmation_sheets.module.css';

interface RemovalProps {
  title: string;
  question: string;
  /** The picture of what is to go. */
  image: string | undefined;
  /** The last one is what most will want. */
  actions: { label: string; onTap?: () => void }[];
}

/** Asks what becomes of a product. The sheet has closed by the time an action runs. */
export function Removal({ title, question, image, actions }: RemovalProps) {
  const sheet = usePageContext();
  const choose = (onTap?: () => void) => {
    sheet.close();
    onTap?.();
  };
  return (
    <div className={styles.removal}>
      <span className={styles.picture}>
        <CustomImage url={image} width={40} ratio={40 / 62} eager />
      </span>
      <div>
        <h2>{title}</h2>
        <p>{question}</p>
      </div>
      <button
        type="button"
        className={styles.cross}
        aria-label="Close"
        onClick={() => sheet.close()}
      >
        <Icon src={commonImages.close} height={16} tint="var(--text-faint)" />
      </button>
      <footer>
        {actions.map(({ label, onTap }) => (
          <button key={label} type="button" onClick={() => choose(onTap)}>
            {label}
          </button>
        ))}
      </footer>
    </div>
  );
}

/** Asks before what was typed is lost. */
export function UnsavedChanges({ onAnswer }: { onAnswer: (leaves: boolean) => void }) {
  const sheet = usePageContext();
  const answer = (leaves: boolean) => {
    onAnswer(leaves);
    sheet.close();
  };
  return (
    <div className={styles.unsaved}>
      <p>Are you sure you want to leave? All details filled will be cleared.</p>
      <footer>
        <ProfileButton label="Yes, I want to leave" onTap={() => answer(true)} />
        <ProfileButton label="Cancel" holo onTap={() => answer(false)} />
      </footer>
    </div>
  );
}
