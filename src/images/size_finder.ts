import sizefinderIcon from './sizefinder_icon.svg';
import sizefinderSwap from './sizefinder_swap.svg';
import sizefinderWomen1 from './sizefinder_women1.svg';
import sizefinderWomen2 from './sizefinder_women2.svg';
import sizefinderWomen3 from './sizefinder_women3.svg';
import sizefinderWomen4 from './sizefinder_women4.svg';
import sizefinderWomen5 from './sizefinder_women5.svg';
import sizefinderMen1 from './sizefinder_men1.svg';
import sizefinderMen2 from './sizefinder_men2.svg';
import sizefinderMen3 from './sizefinder_men3.svg';
import sizefinderMen4 from './sizefinder_men4.svg';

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
