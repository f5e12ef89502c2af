import type { ReactNode } from 'react';
import type { CardLayout } from '@/core/models/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { openBlock, type Place, type Tap } from '../open_block';
import { TapTarget } from './block';

interface EntryTargetProps extends Place {
  item: CardLayout;
  tap: Tap;
  className?: string;
  children?: ReactNode;
}

/** An entry of a block that opens its own link; its heading names the page. */
export function EntryTarget({ item, tap, className, children, ...place }: EntryTargetProps) {
  const context = usePageContext();
  const { url_tag, url, section_heading: title } = item;
  return (
    <TapTarget
      className={className}
      label={title}
      onTap={() => openBlock(context, place, { url_tag, url, title }, tap)}
    >
      {children}
    </TapTarget>
  );
}
