import { useLayoutEffect, useRef, useState } from 'react';
import { monthAt, weeksOf } from './calendar';
import { Chevron } from '@/core/widgets/chevron';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './month_calendar.module.css';

interface MonthCalendarProps {
  first: string;
  last: string;
  chosen: string;
  onChoose: (day: string) => void;
}

const written = (options: Intl.DateTimeFormatOptions) => {
  const format = new Intl.DateTimeFormat('en-US', { timeZone: 'UTC', ...options });
  return (day: string) => format.format(new Date(day));
};
const monthAndYear = written({ month: 'long', year: 'numeric' });
const wholeDay = written({ dateStyle: 'full' });
const shortDay = written({ weekday: 'short', month: 'short', day: 'numeric' });
const shortDayOfYear = written({ month: 'short', day: 'numeric', year: 'numeric' });

const yearOf = (day: string) => Number(day.slice(0, 4));

/**
 * Shows one month at a time. If the days span more than two calendar years, the year can be chosen
 * from a list.
 */
export function MonthCalendar({ first, last, chosen, onChoose }: MonthCalendarProps) {
  const [month, setMonth] = useState(() => monthAt(chosen));
  const [showsYears, setShowsYears] = useState(false);
  const isLong = yearOf(last) - yearOf(first) > 1;

  const chooseYear = (year: number) => {
    setMonth(nearest(`${year}${month.slice(4)}`, monthAt(first), monthAt(last)));
    setShowsYears(false);
  };
  return (
    <>
      <p className={styles.chosen}>{isLong ? shortDayOfYear(chosen) : shortDay(chosen)}</p>
      <header className={styles.header}>
        <h2 aria-live="polite">
          {isLong ? (
            <button
              type="button"
              aria-expanded={showsYears}
              onClick={() => setShowsYears(!showsYears)}
            >
              {monthAndYear(month)}
              <Chevron />
            </button>
          ) : (
            monthAndYear(month)
          )}
        </h2>
        <Turn
          label="Previous month"
          isPossible={!showsYears && month > first}
          onTap={() => setMonth(monthAt(month, -1))}
        />
        <Turn
          label="Next month"
          isPossible={!showsYears && monthAt(month, 1) <= last}
          onTap={() => setMonth(monthAt(month, 1))}
        />
      </header>
      {showsYears ? (
        <Years first={yearOf(first)} last={yearOf(last)} shown={yearOf(month)} onTap={chooseYear} />
      ) : (
        <Month month={month} first={first} last={last} chosen={chosen} onChoose={onChoose} />
      )}
    </>
  );
}

function Month({ month, first, last, chosen, onChoose }: MonthCalendarProps & { month: string }) {
  return (
    <table className={styles.month}>
      <thead>
        <tr aria-hidden="true">
          {Array.from('SMTWTFS', (letter, index) => (
            <th key={index}>{letter}</th>
          ))}
        </tr>
      </thead>
      <tbody>
        {weeksOf(month).map((week, index) => (
          <tr key={index}>
            {week.map((day, at) => (
              <td key={day ?? at}>
                {day && (
                  <button
                    type="button"
                    aria-label={wholeDay(day)}
                    aria-pressed={day === chosen}
                    disabled={day < first || day > last}
                    onClick={() => onChoose(day)}
                  >
                    {Number(day.slice(8))}
                  </button>
                )}
              </td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  );
}

interface YearsProps {
  first: number;
  last: number;
  shown: number;
  onTap: (year: number) => void;
}

function Years({ first, last, shown, onTap }: YearsProps) {
  const list = useRef<HTMLUListElement>(null);
  useLayoutEffect(() => {
    const current = list.current!.querySelector<HTMLElement>('[aria-current]')!;
    list.current!.scrollTop = current.offsetTop - list.current!.clientHeight / 2 + 22;
  }, []);
  return (
    <ul ref={list} className={styles.years}>
      {Array.from({ length: last - first + 1 }, (_, index) => last - index).map((year) => (
        <li key={year}>
          <button
            type="button"
            aria-current={year === shown || undefined}
            onClick={() => onTap(year)}
          >
            {year}
          </button>
        </li>
      ))}
    </ul>
  );
}

/** The day itself if it can be chosen, or else the nearest one that can. */
export const nearest = (day: string, first: string, last: string): string => {
  if (day < first) return first;
  return day > last ? last : day;
};

interface TurnProps {
  label: string;
  isPossible: boolean;
  onTap: () => void;
}

function Turn({ label, isPossible, onTap }: TurnProps) {
  return (
    <button
      type="button"
      className={styles.turn}
      aria-label={label}
      disabled={!isPossible}
      onClick={onTap}
    >
      <Icon src={commonImages.arrowLeft} height={14} tint="currentColor" />
    </button>
  );
}
