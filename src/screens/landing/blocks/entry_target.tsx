import type { ReactNode } from 'react';
import type { CardLayout } from '@/shop/landing/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { openBlock, type Place, type Tap } from '../open_block';
import { TapTarget } from './block';

interface EntryTargetProps extends Place {
  item: CardLayout;
  /** The label and the link are the entry's own unless told otherwise. */
  tap: Pick<Tap, 'column' | 'section'> & Partial<Tap>;
  /** Names the page that opens; the entry's heading if left out. */
  title?: string;
  className?: string;
  children?: ReactNode;
}

/** An entry of a block that opens its own link. */
export function EntryTarget(props: EntryTargetProps) {
  const { item, tap, title = item.section_heading, className, children, ...place } = props;
  const context = usePageContext();
  const { url_tag, url, section_heading: heading } = item;
  const about = { label: heading ?? '', link: url ?? '', ...tap };
  const open = () => openBlock(context, place, { url_tag, url, title }, about);
  return (
    <TapTarget className={className} label={heading} onTap={open}>
      {children}
    </TapTarget>
  );
}
