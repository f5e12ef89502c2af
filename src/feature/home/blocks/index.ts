// All blocks but the banners, which open most pages, and the forms: one file arrives sooner than ten.
export * from './composite';
export * from './grid';
export * from './image_sliders';
export * from './magazine';
export * from './reviews/trustpilot_review';
export * from './sliders';
export * from './social/social_plp_layout';
export * from './timer/sale_boxes';
