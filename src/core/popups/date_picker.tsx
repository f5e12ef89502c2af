import { useState } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { ProfileButton } from '@/core/widgets/buttons';
import styles from './date_picker.module.css';
import { DialogFrame } from './dialog_frame';
import { MonthCalendar, nearest } from './month_calendar';

interface Days {
  first: string;
  last: string;
  /** The day that the calendar opens on, or the nearest one that can be chosen. */
  initial: string;
}

/** Lets the shopper choose a day, such as "2027-02-14"; undefined if she leaves without one. */
export async function pickDate(context: PageContext, days: Days): Promise<string | undefined> {
  let picked: string | undefined;
  const calendar = <DayDialog {...days} onPicked={(day) => (picked = day)} />;
  await context.navigator.showPopup(() => calendar, 'calendar').closed;
  return picked;
}

interface DateRange {
  earliestDate: string;
  latestDate: string;
  initialDate: string;
  /** Called with each day that is tapped. Leaving the calendar doesn't undo the last one. */
  onSelected: (day: string) => void;
}

/** The calendar for a day that may lie far back, such as a birthday. */
export async function getRangeCalendar(context: PageContext, range: DateRange): Promise<void> {
  const calendar = <RangeDialog {...range} />;
  await context.navigator.showPopup(() => calendar, 'calendar').closed;
}

function DayDialog({ first, last, initial, onPicked }: Days & { onPicked: (day: string) => void }) {
  const popup = usePageContext();
  const [chosen, setChosen] = useState(() => nearest(initial, first, last));
  const select = () => {
    onPicked(chosen);
    popup.close();
  };
  return (
    <DialogFrame label="Choose a date" className={styles.calendar} closeOutside>
      <MonthCalendar first={first} last={last} chosen={chosen} onChoose={setChosen} />
      <footer>
        <ProfileButton label="Cancel" kind="dark" onTap={() => popup.close()} />
        <ProfileButton label="Select" onTap={select} />
      </footer>
    </DialogFrame>
  );
}

function RangeDialog({ earliestDate, latestDate, initialDate, onSelected }: DateRange) {
  const popup = usePageContext();
  const [chosen, setChosen] = useState(() => nearest(initialDate, earliestDate, latestDate));
  const choose = (day: string) => {
    setChosen(day);
    onSelected(day);
  };
  const select = () => {
    // The shopper may want the day that the calendar opened on, without having tapped it.
    onSelected(chosen);
    popup.close();
  };
  return (
    <DialogFrame label="Choose a date" className={`${styles.calendar} ${styles.range}`}>
      <MonthCalendar first={earliestDate} last={latestDate} chosen={chosen} onChoose={choose} />
      <footer>
        <ProfileButton label="Select" onTap={select} />
        <ProfileButton label="Cancel" kind="dark" onTap={() => popup.close()} />
      </footer>
    </DialogFrame>
  );
}
