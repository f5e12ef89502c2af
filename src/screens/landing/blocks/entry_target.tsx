import type { ReactNode } from 'react';
import type { CardLayout } from '@/shop/landing/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { openBlock, type Place, type Tap } from '../open_block';
import { TapTarget } from './block';

interface EntryTargetProps extends Place {
  item: CardLayout;
  /** The label and the link are taken from the entry unless they are given here. */
  tap: Pick<Tap, 'column' | 'section'> & Partial<Tap>;
  /** The title of the page that opens; by default the entry's heading. */
  title?: string;
  className?: string;
  label?: string;
  children?: ReactNode;
}

/** An entry of a block that opens its own link. */
export function EntryTarget(props: EntryTargetProps) {
  const { item, tap, title = item.section_heading, label, className, children, ...place } = props;
  const context = usePageContext();
  const { url_tag, url, section_heading: heading } = item;
  const about = { label: heading ?? '', link: url ?? '', ...tap };
  const open = () => openBlock(context, place, { url_tag, url, title }, about);
  return (
    <TapTarget className={className} label={label} onTap={open}>
      {children}
    </TapTarget>
  );
}
