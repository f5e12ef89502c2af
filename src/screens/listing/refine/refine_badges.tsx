/*
 * Shows the ticks of one group as a strip of removable badges. The ticks come from the provider,
 * and a badge's button only calls untick there, so the strip shrinks when the provider reports the
 * shorter list.
 */
import { useLayoutEffect, useRef } from 'react';
import { useModel } from '@/core/state/use_model';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { refineGroups, type GroupName } from './refine_groups';
import type { RefineProvider } from './refine_provider';
import { Swatch } from './values/swatch';
import styles from './refine_badges.module.css';

interface RefineBadgesProps {
  refine: RefineProvider;
  name: GroupName;
}

/** The ticked values of a group; scrolls to the newest one. */
export function RefineBadges({ refine, name }: RefineBadgesProps) {
  const ticks = useModel(refine, (model) => model.ticks(name));
  const strip = useRef<HTMLUListElement>(null);
  // Holds the number of ticks at the last run of the effect. It starts with the current length, so
  // ticks that exist when the page opens don't move the strip.
  const count = useRef(ticks.length);
  // A layout effect sets the position before the browser paints, so the new badge doesn't first
  // appear out of view.
  useLayoutEffect(() => {
    // Going from 2 ticks to 3 scrolls; going from 3 to 2, or swapping one for another, leaves the
    // position alone.
    const isMore = ticks.length > count.current;
    count.current = ticks.length;
    const { isInOrder } = refineGroups[name];
    if (isMore) strip.current!.scrollLeft = isInOrder ? strip.current!.scrollWidth : 0;
  }, [refine, name, ticks]);
  return (
    <ul ref={strip} className={styles.strip}>
      {ticks.map(({ id, name: label, colorCode }) => (
        <RefineBadgeWidget
          key={id}
          label={label}
          colorCode={colorCode}
          onRemove={() => refine.untick(name, id)}
        />
      ))}
    </ul>
  );
}

interface RefineBadgeWidgetProps {
  label?: string;
  colorCode?: string;
  onRemove: () => void;
}

function RefineBadgeWidget({ label, colorCode, onRemove }: RefineBadgeWidgetProps) {
  // A tick can lack a name; it gets no badge but still counts in the length above.
  if (!label) return null;
  return (
    <li className={styles.badge}>
      {colorCode && <Swatch code={colorCode} isRound />}
      {label}
      <button type="button" aria-label={`Remove ${label}`} onClick={onRemove}>
        <Icon src={commonImages.close} height={12} />
      </button>
    </li>
  );
}
