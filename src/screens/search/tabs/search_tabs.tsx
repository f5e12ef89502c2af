import { Tabs } from '@base-ui/react/tabs';
import { useLayoutEffect, useRef, useState, type MouseEvent, type ReactNode } from 'react';
import styles from './search_tabs.module.css';

export interface SearchTab {
  title: string;
  body: ReactNode;
}

interface SearchTabsProps {
  tabs: readonly SearchTab[];
  /** Whatever they show. Once that is something else, they start over with the first tab. */
  of?: object;
}

/** Tabs that are drawn when they are first opened, and then keep their place. */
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

/** There may be more of them beside the one that was tapped. */
const showNeighbours = ({ currentTarget }: MouseEvent) =>
  currentTarget.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'center' });
