import { customSnackBar } from '@/core/popups/toast';

/** A missing or wrong answer that keeps a form from being sent, and the section to scroll to. */
export interface Problem {
  text: string;
  section: string;
}

/** Shows what is missing and scrolls to that question. */
export function showProblem(form: Element | null, problem: Problem): void {
  customSnackBar(problem.text);
  const section = form?.querySelector(`[data-section=${problem.section}]`);
  section?.scrollIntoView({ block: 'center', behavior: 'smooth' });
}

/** Hides the message when the shopper goes on, because it would cover the questions. */
export const forgetProblem = (): void => customSnackBar(undefined);

/** Scrolls to something that a tap further up has made appear, perhaps below the screen's edge. */
export const bringIntoSight = (element: Element | null): void =>
  element?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
