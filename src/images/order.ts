import help from './order/help.svg';
import shipTruck from './order/shipTruck.svg';
import check from './order/check.svg';
import cancelCircle from './order/cancelCircle.svg';
import feedback from './order/feedback.svg';
import feedbackSubmitted from './order/feedback_submitted.svg';
import renew from './order/renew.svg';
import timecircle from './order/timecircle.svg';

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
