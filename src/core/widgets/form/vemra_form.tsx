import { createContext, use, useEffect, useRef, type ReactNode } from 'react';

interface FormField {
  /** Shows what is wrong with the field; true when nothing is. */
  validate(): boolean;
  /** Takes back what was shown. */
  reset(): void;
}

/** Reaches all fields of one form. */
export class FormKey {
  private readonly fields = new Set<FormField>();

  add(field: FormField): () => void {
    this.fields.add(field);
    return () => this.fields.delete(field);
  }

  validate(): boolean {
    return [...this.fields].map((field) => field.validate()).every(Boolean);
  }

  reset(): void {
    for (const field of this.fields) field.reset();
  }
}

const Form = createContext<FormKey | null>(null);

export function VemraForm({ formKey, children }: { formKey: FormKey; children: ReactNode }) {
  return <Form value={formKey}>{children}</Form>;
}

/** Makes a field part of the form around it, if there is one. */
export function useFormField(field: FormField): void {
  const form = use(Form);
  const latest = useRef(field);
  useEffect(() => {
    latest.current = field;
  });
  useEffect(
    () =>
      form?.add({
        validate: () => latest.current.validate(),
        reset: () => latest.current.reset(),
      }),
    [form],
  );
}
