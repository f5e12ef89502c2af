import { afterFrame } from '@/core/utils/after_frame';

/** Scrolls to the first refused field, which may be out of sight when the form is sent. */
export async function showFirstProblem(form: Element | null): Promise<void> {
  await afterFrame();
  form?.querySelector('[aria-invalid=true]')?.scrollIntoView({ block: 'center' });
}
