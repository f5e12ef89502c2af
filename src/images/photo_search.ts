import gallerySearchIcon from './gallerySearchIcon.svg';
import retakeIcon from './retakeIcon.svg';

export const photoSearchImages = {
  gallerySearchIcon,
  retakeIcon,
} as const;
