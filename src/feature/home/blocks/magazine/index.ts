export { BlogLayout } from './blog_layout';
export { FeedScrollLayout } from './feed_scroll_layout';
export { MagzineWidget } from './magzine_widget';
