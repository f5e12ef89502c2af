/*
 * Pairs a picture with a caption for each body shape, in one list for women and one for men. The
 * form picks one of the lists, the request sheet draws it as radio buttons, and the index of the
 * chosen entry goes to the size service as text.
 */
import { sizeFinderImages } from '@/images/size_finder';

/** The size service identifies a shape by its index in the list. */
export interface BodyShape {
  img: string;
  description: string;
}

const round = 'Round shape around belly, with waist & hips of similar size';

/**
 * Reordering this list changes what is sent: the round shape is at index 2 and goes out as "2",
 * although its picture has the number 4.
 */
export const femaleSizeReferenceList: readonly BodyShape[] = [
  { img: sizeFinderImages.sizefinderWomen1, description: 'Bust, hips of similar size' },
  { img: sizeFinderImages.sizefinderWomen2, description: 'Hips wider than bust & waist' },
  { img: sizeFinderImages.sizefinderWomen4, description: round },
  { img: sizeFinderImages.sizefinderWomen5, description: 'Bust wider than hips' },
  {
    img: sizeFinderImages.sizefinderWomen3,
    description: 'Bust, hips of similar size with relatively thinner waist',
  },
];

export const menSizeReferenceList: readonly BodyShape[] = [
  { img: sizeFinderImages.sizefinderMen1, description: 'Chest, hips of similar size' },
  { img: sizeFinderImages.sizefinderMen2, description: 'Hips wider than chest & waist' },
  { img: sizeFinderImages.sizefinderMen3, description: round },
  { img: sizeFinderImages.sizefinderMen4, description: 'Chest wider than hips' },
];
