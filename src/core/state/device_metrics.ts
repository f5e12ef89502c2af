/** The screen in CSS pixels, measured by the splash. */
export const deviceMetrics = {
  deviceWidth: 0,
  deviceHeight: 0,
  deviceBottomPad: 0,
  deviceHeadPad: 0,
};
