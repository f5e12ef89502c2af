import { OTPField } from '@base-ui/react/otp-field';
import { useEffect, useRef, useState } from 'react';
import type { ValueNotifier } from '@/core/state/change_notifier';
import { useValue } from '@/core/state/use_model';
import { diagnostic } from '@/core/utils/log';
import { plainDigits } from './typed_texts';
import styles from './bottom_otp.module.css';

export const OTP_LENGTH = 6;

/** Six boxes for a code. `id` belongs to the first box, for a label. */
export function OptPinWidget({ id, pinOtp }: { id: string; pinOtp: ValueNotifier<string> }) {
  const code = useValue(pinOtp);
  /** What the shopper has typed. The code differs from it once a refusal has emptied the boxes. */
  const [typed, setTyped] = useState<string>();
  const first = useRef<HTMLInputElement>(null);

  const change = (text: string) => {
    setTyped(text);
    pinOtp.value = text;
    diagnostic(`One-time password : ${text.length} digits`);
  };

  const isCleared = !!typed && code === '';
  useEffect(() => {
    if (isCleared) first.current?.focus();
  }, [isCleared]);

  return (
    <div data-ask>
      <OTPField.Root
        id={id}
        length={OTP_LENGTH}
        value={code}
        onValueChange={change}
        inputMode="numeric"
        // The field's own rule for digits would drop those of other scripts first.
        validationType="none"
        normalizeValue={(text) => plainDigits(text).replace(/\D/g, '')}
        className={styles.boxes}
      >
        {Array.from({ length: OTP_LENGTH }, (_, index) => (
          <OTPField.Input
            key={index}
            ref={index === 0 ? first : undefined}
            className={styles.box}
            aria-label={index === 0 ? undefined : `Digit ${index + 1} of ${OTP_LENGTH}`}
          />
        ))}
      </OTPField.Root>
      <p className={styles.problem}>
        {typed === code && code.length < OTP_LENGTH && 'Fields Left Empty'}
      </p>
    </div>
  );
}
