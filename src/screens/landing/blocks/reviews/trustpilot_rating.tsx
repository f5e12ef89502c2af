/*
 * Turns a numeric rating into five coloured stars, while the spoken label keeps the exact rating.
 */
import styles from './trustpilot_rating.module.css';

const GREY = '#9e9e9e';
/**
 * One colour per half star from 1 to 4: 2.5 gives index 3. From 4.5 the index is past the end, and
 * `BEST` is used.
 */
const colours = ['#ff3722', '#ff3722', '#ff8622', '#ff8622', '#ffce00', '#ffce00', '#73cf11'];
const BEST = '#00b67a';

/** Ratings close to a half or whole star are rounded to it. Others stay as they are, in grey. */
export function shownRating(rating: number): { stars: number; colour: string } {
  const nearest = Math.round(rating * 2) / 2;
  // The limit is slightly above 0.2 because 2.2 - 2 comes out a little larger than 0.2.
  const isNear = Math.abs(rating - nearest) < 0.201 && rating >= 1 && rating <= 5;
  if (!isNear) return { stars: rating, colour: GREY };
  return { stars: nearest, colour: colours[nearest * 2 - 2] ?? BEST };
}

export function TrustPilotRatingWidget({ rating }: { rating: number }) {
  const { stars, colour } = shownRating(rating);
  return (
    <span
      className={styles.stars}
      style={{ color: colour }}
      role="img"
      aria-label={`${rating} of 5 stars`}
    >
      {[1, 2, 3, 4, 5].map((star) => (
        <span key={star} data-filled={filledPart(star - stars)} />
      ))}
    </span>
  );
}

/**
 * For 2.5 stars, the third star misses 0.5 and is half filled.
 */
function filledPart(missing: number): 'whole' | 'half' | undefined {
  if (missing <= 0) return 'whole';
  return missing <= 0.5 ? 'half' : undefined;
}
