export { FormBlockPage } from './form_block_page';
export { HTMLLayout } from './html_layout';
export { InsiderLowerWidget } from './insider_widget';
export { StoreEventForm } from './store_event_form';
