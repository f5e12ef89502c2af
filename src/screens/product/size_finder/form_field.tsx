/*
 * Lays out one labelled control of the size form: the label points to the control by id, and a
 * frame around the children shows whether an answer is missing.
 */
import type { ReactNode } from 'react';
import styles from './form_field.module.css';

interface FormFieldProps {
  /** The id of the control that the label belongs to. */
  id: string;
  label: string;
  optional?: boolean;
  isMissing?: boolean;
  children: ReactNode;
}

/**
 * A false `isMissing` turns into undefined, so that React leaves out `data-missing` instead of
 * writing "false" into it.
 */
export const FormField = ({ id, label, optional, isMissing, children }: FormFieldProps) => (
  <div>
    <label htmlFor={id} className={styles.label}>
      {label}
      {optional && <span> (optional)</span>}
    </label>
    <div className={styles.frame} data-missing={isMissing || undefined}>
      {children}
    </div>
  </div>
);
