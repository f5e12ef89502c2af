export { drawPicture } from './draw';
export { seededRandom, type Random } from './core/random';
export { palettes } from './palettes';
export { parsePicturePath, picturePath, pictureWidth } from './path';
export { renderPoster, type Poster } from './poster';
export { renderPicture } from './render';
export type { PictureRequest, Room } from './request';
export { subjects } from './subjects';
