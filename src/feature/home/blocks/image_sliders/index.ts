export { OneCategorySlider } from './one_category_slider';
export { PlainImageCenter } from './plain_image_center';
export { SliderPage } from './slider_page';
export { TwoXSliderArrow } from './two_x_slider_arrow';
