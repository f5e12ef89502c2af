import { useRef, useState, type PointerEvent } from 'react';
import type { ValueNotifier } from '@/core/state/change_notifier';
import { useValue } from '@/core/state/use_model';
import { lightImpact } from '@/platform/haptics';
import { letters } from './designer_rows';
import styles from './letter_strip.module.css';

interface LetterStripProps {
  /** Whose designers are on the screen. */
  current: ValueNotifier<string>;
  /** The others are faint. */
  known: ReadonlySet<string>;
  onLetter: (letter: string) => void;
  /** The finger has left the strip at this letter. */
  onChosen: (letter: string) => void;
}

/** The list goes wherever the finger is. */
export function LetterStrip({ current, known, onLetter, onChosen }: LetterStripProps) {
  const shown = useValue(current);
  const strip = useRef<HTMLElement>(null);
  const finger = useRef({ top: 0, height: 0, letter: '' });
  const [touched, setTouched] = useState<string>();

  const follow = ({ clientY }: PointerEvent) => {
    const { top, height, letter: before } = finger.current;
    const place = Math.floor(((clientY - top) / height) * letters.length);
    const letter = letters[Math.max(0, Math.min(letters.length - 1, place))]!;
    if (letter === before) return;
    finger.current.letter = letter;
    setTouched(letter);
    lightImpact();
    onLetter(letter);
  };
  const start = (event: PointerEvent) => {
    const { top, height } = strip.current!.getBoundingClientRect();
    finger.current = { top, height, letter: '' };
    follow(event);
  };
  const end = () => {
    const { letter } = finger.current;
    finger.current.letter = '';
    setTouched(undefined);
    if (letter) onChosen(letter);
  };
  return (
    <nav
      ref={strip}
      className={styles.strip}
      aria-label="Letters"
      onPointerDown={start}
      onPointerMove={(event) => finger.current.letter && follow(event)}
      onPointerUp={end}
      onPointerCancel={end}
    >
      {letters.map((letter) => (
        <button
          key={letter}
          type="button"
          data-known={known.has(letter) || undefined}
          data-touched={letter === touched || undefined}
          data-letter={letter}
          aria-current={letter === shown || undefined}
          // Screen readers tap without a finger.
          onClick={() => onLetter(letter)}
        >
          {letter}
        </button>
      ))}
    </nav>
  );
}
