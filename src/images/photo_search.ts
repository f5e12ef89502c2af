import gallerySearchIcon from './shell/gallerySearchIcon.svg';
import retakeIcon from './shell/retakeIcon.svg';

export const photoSearchImages = {
  gallerySearchIcon,
  retakeIcon,
} as const;
