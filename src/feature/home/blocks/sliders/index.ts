export { BlockSlider } from './block_slider';
export { CelebBlock } from './celeb_block';
export { TrendsListing } from './trends_listing';
