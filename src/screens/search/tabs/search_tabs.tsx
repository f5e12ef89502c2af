import { Tabs } from '@base-ui/react/tabs';
import { useLayoutEffect, useRef, useState, type MouseEvent, type ReactNode } from 'react';
import styles from './search_tabs.module.css';

export interface SearchTab {
  title: string;
  body: ReactNode;
}

interface SearchTabsProps {
  tabs: readonly SearchTab[];
  /** The object that the tabs are about. When another one is passed, the first tab opens again. */
  of?: object;
}

/** Tabs whose content is drawn when it is first opened, and then keeps its scroll position. */
export function SearchTabs({ tabs, of }: SearchTabsProps) {
  const fresh = { of, opened: 0, seen: [0] };
  const [latest, setLatest] = useState(fresh);
  const { opened, seen } = latest.of === of ? latest : fresh;
  const bar = useRef<HTMLDivElement>(null);
  const first = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    bar.current!.scrollLeft = 0;
    first.current!.scrollTop = 0;
  }, [of]);
  const open = (index: number) => setLatest({ of, opened: index, seen: [...seen, index] });
  return (
    <Tabs.Root className={styles.tabs} value={opened} onValueChange={open}>
      <Tabs.List ref={bar} className={styles.bar}>
        {tabs.map(({ title }, index) => (
          <Tabs.Tab key={title} value={index} onClick={showNeighbours}>
            <span>{title}</span>
          </Tabs.Tab>
        ))}
      </Tabs.List>
      {tabs.map(({ title, body }, index) => (
        <Tabs.Panel
          key={title}
          ref={index === 0 ? first : undefined}
          className={styles.panel}
          value={index}
          keepMounted={seen.includes(index)}
        >
          {body}
        </Tabs.Panel>
      ))}
    </Tabs.Root>
  );
}

/** Scrolls the tapped tab to the middle, so that the ones beside it can be seen. */
const showNeighbours = ({ currentTarget }: MouseEvent) =>
  currentTarget.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'center' });
