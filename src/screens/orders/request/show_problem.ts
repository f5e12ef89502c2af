import { customSnackBar } from '@/core/popups/toast';

/** What keeps a request from being sent, and the section of its form that it is about. */
export interface Problem {
  text: string;
  section: string;
}

/** Tells what is still to be answered, and where. */
export function showProblem(form: Element | null, problem: Problem): void {
  customSnackBar(problem.text);
  const section = form?.querySelector(`[data-section=${problem.section}]`);
  section?.scrollIntoView({ block: 'center', behavior: 'smooth' });
}

/** She has read it once she goes on; it would cover what she answers. */
export const forgetProblem = (): void => customSnackBar(undefined);

/** For what answers a tap further up: it may begin below the screen's edge. */
export const bringIntoSight = (element: Element | null): void =>
  element?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
