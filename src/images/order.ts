import help from './help.svg';
import shipTruck from './shipTruck.svg';
import check from './check.svg';
import cancelCircle from './cancelCircle.svg';
import feedback from './feedback.svg';
import feedbackSubmitted from './feedback_submitted.svg';
import renew from './renew.svg';
import timecircle from './timecircle.svg';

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
