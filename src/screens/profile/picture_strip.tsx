import type { ReactNode } from 'react';
import { HOME_TAB, HomeProvider } from '@/shop/navigation/home_provider';
import { FAILURE_TEXT, type Answer } from '@/core/state/failure_texts';
import { appModel } from '@/core/state/app_models';
import { DataState } from '@/core/state/data_state';
import type { ScreenLoad } from '@/core/state/screen_load';
import { Sh } from '@/core/widgets/shimmer';
import { HeaderAction, HeaderTitle } from './header_title';
import styles from './picture_strip.module.css';

/** How many pictures a strip shows; the rest is on a page of its own. */
export const ON_A_STRIP = 10;

interface PictureStripProps {
  title: string;
  onSeeAll: () => void;
  load: ScreenLoad<Answer>;
  pictures: ReactNode[];
  /** Shown if there are no pictures. */
  emptyText: string;
  /** The label of the button that then leads to the shop. */
  emptyAction: string;
}

/** A row of pictures to swipe through. */
export function PictureStrip({ title, onSeeAll, load, pictures, ...empty }: PictureStripProps) {
  return (
    <section>
      <HeaderTitle title={title}>
        <HeaderAction label="See all" isActive={pictures.length > 0} onTap={onSeeAll} />
      </HeaderTitle>
      {pictures.length > 0 ? (
        <div className={styles.strip}>{pictures}</div>
      ) : (
        <Nothing load={load} {...empty} />
      )}
    </section>
  );
}

type NothingProps = Pick<PictureStripProps, 'load' | 'emptyText' | 'emptyAction'>;

function Nothing({ load, emptyText, emptyAction }: NothingProps) {
  if (load.answer) {
    const goHome = () => appModel(HomeProvider).changePageBottomBar(HOME_TAB);
    return (
      <Note text={emptyText}>
        <NoteAction label={emptyAction} onTap={goHome} />
      </Note>
    );
  }
  if (load.state === DataState.error) {
    return (
      <Note text={load.error || FAILURE_TEXT}>
        <NoteAction label="Retry" onTap={() => void load.load()} />
      </Note>
    );
  }
  return (
    <div className={styles.strip}>
      {[1, 2, 3].map((place) => (
        <Sh key={place} on picture width={120} height={120} radius={8} />
      ))}
    </div>
  );
}

/** A text with a button, shown instead of pictures. */
export function Note({ text, children }: { text: string; children: ReactNode }) {
  return (
    <div className={styles.note}>
      {text}
      {children}
    </div>
  );
}

function NoteAction({ label, onTap }: { label: string; onTap: () => void }) {
  return (
    <button type="button" onClick={onTap}>
      {label}
    </button>
  );
}
