import { useState } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { ProfileButton } from '@/core/widgets/buttons';
import styles from './date_picker.module.css';
import { DialogFrame } from './dialog_frame';
import { MonthCalendar, nearest } from './month_calendar';

interface Days {
  first: string;
  last: string;
  /** Where the calendar opens; a day that can't be chosen gives way to the nearest one that can. */
  initial: string;
}

/** Takes one day, as "2027-02-14"; nothing when the shopper leaves without one. */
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
  /** Is told each day as soon as it is tapped; leaving the calendar takes none of them back. */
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
    // The day that it opens on need not be tapped to be taken.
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
