/*
 * Collects the order icons into one read-only typed object, so that screens take them from a
 * single import instead of naming SVG paths themselves.
 */
import help from './order/help.svg?icon';
import shipTruck from './order/shipTruck.svg?icon';
import check from './order/check.svg?icon';
import cancelCircle from './order/cancelCircle.svg?icon';
import feedback from './order/feedback.svg?icon';
import feedbackSubmitted from './order/feedback_submitted.svg?icon';
import renew from './order/renew.svg?icon';
import timecircle from './order/timecircle.svg?icon';

export const orderImages = {
  help,
  shipTruck,
  check,
  cancelCircle,
  feedback,
  feedbackSubmitted,
  renew,
  timecircle,
} as const;
