import { createContext, use, useEffect, useRef, type ReactNode } from 'react';

interface FormField {
  /** Shows what is wrong with the field. Gives true if nothing is. */
  validate(): boolean;
  /** Hides the message again. */
  reset(): void;
}

/** Validates or resets all fields of one form. */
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
const AutoValidate = createContext(true);

interface VemraFormProps {
  formKey: FormKey;
  /** Off: the fields show no problem until the form has been validated once. */
  autoValidate?: boolean;
  children: ReactNode;
}

export function VemraForm({ formKey, autoValidate = true, children }: VemraFormProps) {
  return (
    <Form value={formKey}>
      <AutoValidate value={autoValidate}>{children}</AutoValidate>
    </Form>
  );
}

/** Makes a field part of the form around it, if there is one. Tells whether to validate as it is typed. */
export function useFormField(field: FormField): boolean {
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
  return use(AutoValidate);
}
