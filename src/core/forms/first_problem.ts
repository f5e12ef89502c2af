import { afterFrame } from '@/core/utils/after_frame';

/** What is wrong with a form may stand above the screen by the time it is sent. */
export async function showFirstProblem(form: Element | null): Promise<void> {
  await afterFrame();
  form?.querySelector('[aria-invalid=true]')?.scrollIntoView({ block: 'center' });
}
