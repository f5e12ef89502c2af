import { useState } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/navigator/page_context';
import { monthAt, weeksOf } from '@/core/utils/calendar';
import { ProfileButton } from '@/core/widgets/buttons';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './date_picker.module.css';
import { DialogFrame } from './dialog_frame';

interface Days {
  first: string;
  last: string;
  /** Where the calendar opens; a day that can't be chosen gives way to the nearest one that can. */
  initial: string;
}

/** Takes one day, as "2027-02-14"; nothing when the shopper leaves without one. */
export async function pickDate(context: PageContext, days: Days): Promise<string | undefined> {
  let picked: string | undefined;
  const calendar = <Calendar {...days} onPicked={(day) => (picked = day)} />;
  await context.navigator.showPopup(() => calendar, 'calendar').closed;
  return picked;
}

const written = (options: Intl.DateTimeFormatOptions) => {
  const format = new Intl.DateTimeFormat('en-US', { timeZone: 'UTC', ...options });
  return (day: string) => format.format(new Date(day));
};
const monthAndYear = written({ month: 'long', year: 'numeric' });
const wholeDay = written({ dateStyle: 'full' });
const shortDay = written({ weekday: 'short', month: 'short', day: 'numeric' });

function Calendar({ first, last, initial, onPicked }: Days & { onPicked: (day: string) => void }) {
  const popup = usePageContext();
  const [chosen, setChosen] = useState(() => nearest(initial, first, last));
  const [month, setMonth] = useState(() => monthAt(chosen));
  const select = () => {
    onPicked(chosen);
    popup.close();
  };
  return (
    <DialogFrame label="Choose a date" className={styles.calendar} closeOutside>
      <p className={styles.chosen}>{shortDay(chosen)}</p>
      <header>
        <h2 aria-live="polite">{monthAndYear(month)}</h2>
        <Turn
          label="Previous month"
          isPossible={month > first}
          onTap={() => setMonth(monthAt(month, -1))}
        />
        <Turn
          label="Next month"
          isPossible={monthAt(month, 1) <= last}
          onTap={() => setMonth(monthAt(month, 1))}
        />
      </header>
      <table>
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
                      onClick={() => setChosen(day)}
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
      <footer>
        <ProfileButton label="Cancel" holo onTap={() => popup.close()} />
        <ProfileButton label="Select" onTap={select} />
      </footer>
    </DialogFrame>
  );
}

const nearest = (day: string, first: string, last: string): string => {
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
