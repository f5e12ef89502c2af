export { FiveBlocksPage } from './five_blocks_page';
export { Two2x2Block } from './two_2x2_block';
export { TwoBlocksPage } from './two_blocks_page';
