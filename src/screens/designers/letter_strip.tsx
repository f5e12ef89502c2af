import { useEffect, useRef, useState, type PointerEvent, type RefObject } from 'react';
import { track } from '@/shop/tracking/track';
import { lightImpact } from '@/platform/haptics';
import { letters, sectionAt, type Section } from './directory_rows';
import styles from './letter_strip.module.css';

interface LetterStripProps {
  sections: readonly Section[];
  /** The element that scrolls the list. */
  scroller: RefObject<HTMLElement | null>;
}

/** The letters beside the list. The list follows the finger along them. */
export function LetterStrip({ sections, scroller }: LetterStripProps) {
  const { current, jump } = useCurrentLetter(sections, scroller);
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
    jump(letter);
  };
  const start = (event: PointerEvent) => {
    const { top, height } = strip.current!.getBoundingClientRect();
    finger.current = { top, height, letter: '' };
    follow(event);
  };
  const end = () => {
    const { letter } = finger.current;
    if (!letter) return;
    finger.current.letter = '';
    setTouched(undefined);
    track('Designer Start alphabet on scroll clicked', 'Designer Catalog', letter);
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
          data-letter={letter}
          data-empty={!sections.some((section) => section.letter === letter) || undefined}
          data-touched={letter === touched || undefined}
          aria-current={letter === current || undefined}
          // For screen readers, which send a click without touching.
          onClick={() => jump(letter)}
        >
          {letter}
        </button>
      ))}
    </nav>
  );
}

/** The letter whose designers are at the top of the screen, and a way to jump to another one. */
function useCurrentLetter(sections: readonly Section[], scroller: RefObject<HTMLElement | null>) {
  const [current, setCurrent] = useState(sections[0]?.letter);
  // The last letters can't be scrolled to the top, so the one that was jumped to counts as current.
  const jumpedTo = useRef(-1);
  useEffect(() => {
    const list = scroller.current!;
    const look = () => {
      const { scrollTop } = list;
      if (scrollTop === jumpedTo.current) return;
      setCurrent(sections.findLast(({ top }) => top <= scrollTop)?.letter);
    };
    look();
    list.addEventListener('scroll', look, { passive: true });
    return () => list.removeEventListener('scroll', look);
  }, [sections, scroller]);

  const jump = (letter: string) => {
    const section = sectionAt(sections, letter);
    if (!section) return;
    const list = scroller.current!;
    list.scrollTop = section.top;
    jumpedTo.current = list.scrollTop;
    setCurrent(section.letter);
  };
  return { current, jump };
}
