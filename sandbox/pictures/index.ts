export { drawPicture } from './draw';
export { seededRandom, type Random } from './core/random';
export { palettes } from './palettes';
export { parsePicturePath, picturePath, pictureWidth } from './path';
export { renderPoster, type Poster } from './poster';
export { renderPicture } from './render';
export { renderShadeCard } from './shade_card';
export type { PictureRequest, Room } from './request';
export { subjects } from './subjects';
