/** The phone that the lab shows every screen on. */
export const labSafeMetrics = () => ({
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 24, right: 0, bottom: 24, left: 0 },
});
