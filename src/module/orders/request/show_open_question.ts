/** Brings into sight what she has still to choose, if there is anything. */
export function showOpenQuestion(form: Element | null): void {
  form
    ?.querySelector('[role=radiogroup]:not(:has(:checked))')
    ?.scrollIntoView({ block: 'center', behavior: 'smooth' });
}
