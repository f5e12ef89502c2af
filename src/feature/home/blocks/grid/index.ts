export { BlockBanner } from './block_banner';
export { BulletBlocks } from './bullet_blocks';
export { FourSquareBlock } from './four_square_block';
export { GridBlock } from './grid_block';
