/*
 * Draws what the model's `faq` holds as two foldable lists, one of terms and one of questions.
 * Each list passes through `Shortened`, which holds its own state, so opening one leaves the other
 * as it is.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { useModel } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { known } from '@/core/utils/texts';
import { Foldable } from '@/core/widgets/foldable';
import type { GiftCardProv } from './gift_card_prov';
import styles from './gift_expansion_section.module.css';

/** Terms and questions about gift cards. */
export function GiftExpansionSection({ gift }: { gift: GiftCardProv }) {
  // Until the answer has loaded there is no `data`, and both lists fall back to empty ones.
  const { termsAndConditions: terms = [], faqs: all = [] } =
    useModel(gift, ({ faq }) => faq.data) ?? {};
  // Filtered before the questions are numbered, so the numbers on the page have no gaps.
  const faqs = all.filter(({ question }) => known(question));
  // Without this an empty box would stand on the page while loading, or if the shop has nothing to
  // say.
  if (terms.length + faqs.length === 0) return null;
  return (
    <div className={styles.section}>
      {terms.length > 0 && (
        <Foldable heading="Gift Card T&C">
          <Shortened about="Gift Card T&C">
            {terms.map((term, index) => (
              <Bullet key={index}>{term}</Bullet>
            ))}
          </Shortened>
        </Foldable>
      )}
      {faqs.length > 0 && (
        <Foldable heading="FAQs">
          <Shortened about="Gift Card FAQs">
            {faqs.map(({ question, answer = [] }, index) => (
              <li key={index}>
                <h3 className={styles.question}>{`${index + 1}. ${question}`}</h3>
                <ul>
                  {[answer].flat().map((line, at) => (
                    <Bullet key={at}>{line}</Bullet>
                  ))}
                </ul>
              </li>
            ))}
          </Shortened>
        </Foldable>
      )}
    </div>
  );
}

const Bullet = ({ children }: { children: string }) => (
  <li className={styles.bullet}>{children}</li>
);

interface ShortenedProps {
  about: 'Gift Card T&C' | 'Gift Card FAQs';
  /**
   * Has to be an array, because it is counted and sliced.
   */
  children: ReactNode[];
}

/** Shows a third of the list until the shopper wants to read all of it. */
function Shortened({ about, children }: ShortenedProps) {
  const [expanded, setExpanded] = useState(false);
  const list = useRef<HTMLDivElement>(null);
  // Runs after the longer list is drawn, so the scroll goes by its full height. Nothing moves at
  // first or when the list is shortened.
  useEffect(() => {
    if (expanded) list.current!.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
  }, [expanded]);
  const toggle = () => {
    setExpanded(!expanded);
    // `expanded` still holds the value from before the tap, so only opening the list is reported.
    if (!expanded) track('View More Clicked', 'Gift Card Page', about);
  };
  // The third is rounded: of 10 entries 3 are shown, of 5 entries 2.
  return (
    <div ref={list} className={styles.list}>
      <ul>{expanded ? children : children.slice(0, Math.round(children.length / 3))}</ul>
      <button type="button" className={styles.more} aria-expanded={expanded} onClick={toggle}>
        {`View ${expanded ? 'Less' : 'More'}`}
      </button>
    </div>
  );
}
