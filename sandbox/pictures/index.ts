export { drawPicture } from './draw';
export { palettes } from './palettes';
export { parsePicturePath, picturePath, pictureWidth } from './path';
export { renderPoster, type Poster } from './poster';
export { renderPicture, type RenderedPicture } from './render';
export type { PictureRequest, Room } from './request';
export { subjects } from './subjects';
