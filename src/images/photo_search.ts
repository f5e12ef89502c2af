/*
 * Puts the gallery and retake icons, both kept in the shell folder, behind one typed object.
 */
import gallerySearchIcon from './shell/gallerySearchIcon.svg?icon';
import retakeIcon from './shell/retakeIcon.svg?icon';

export const photoSearchImages = {
  gallerySearchIcon,
  retakeIcon,
} as const;
