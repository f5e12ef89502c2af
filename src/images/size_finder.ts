/*
 * Collects the size finder's two icons and its numbered pictures for women and men into one typed
 * object.
 */
import sizefinderIcon from './size_finder/sizefinder_icon.svg?icon';
import sizefinderSwap from './size_finder/sizefinder_swap.svg?icon';
import sizefinderWomen1 from './size_finder/sizefinder_women1.svg';
import sizefinderWomen2 from './size_finder/sizefinder_women2.svg';
import sizefinderWomen3 from './size_finder/sizefinder_women3.svg';
import sizefinderWomen4 from './size_finder/sizefinder_women4.svg';
import sizefinderWomen5 from './size_finder/sizefinder_women5.svg';
import sizefinderMen1 from './size_finder/sizefinder_men1.svg';
import sizefinderMen2 from './size_finder/sizefinder_men2.svg';
import sizefinderMen3 from './size_finder/sizefinder_men3.svg';
import sizefinderMen4 from './size_finder/sizefinder_men4.svg';

/**
 * The two numbered sets differ in length: women run from 1 to 5, men from 1 to 4. Code that builds
 * a key from a number must keep to the range of its set.
 */
export const sizeFinderImages = {
  sizefinderIcon,
  sizefinderSwap,
  sizefinderWomen1,
  sizefinderWomen2,
  sizefinderWomen3,
  sizefinderWomen4,
  sizefinderWomen5,
  sizefinderMen1,
  sizefinderMen2,
  sizefinderMen3,
  sizefinderMen4,
} as const;
