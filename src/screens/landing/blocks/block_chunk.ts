// All blocks in one file, because one file loads sooner than ten. Banners and forms are not in
// here: banners open most pages, so they load at once, and forms have a file of their own.
export * from './composite/five_blocks_page';
export * from './composite/two_2x2_block';
export * from './composite/two_blocks_page';
export * from './grid/block_banner';
export * from './grid/bullet_blocks';
export * from './grid/four_square_block';
export * from './grid/grid_block';
export * from './image_sliders/one_category_slider';
export * from './image_sliders/plain_image_center';
export * from './image_sliders/slider_page';
export * from './image_sliders/two_x_slider_arrow';
export * from './magazine/blog_layout';
export * from './magazine/feed_scroll_layout';
export * from './magazine/magzine_widget';
export * from './products/hori_product_listing';
export * from './reviews/trustpilot_review';
export * from './sliders/block_slider';
export * from './sliders/celeb_block';
export * from './sliders/trends_listing';
export * from './magazine/social_plp_layout';
export * from './timer/sale_boxes';
