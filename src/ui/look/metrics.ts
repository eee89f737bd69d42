/** Lengths in pixels; 999 rounds an end fully. */
export const geometry = {
  screenPadding: 16,
  ctaHeight: 48,
  buttonRadius: 999,
  cardRadius: 24,
  tileRadius: 24,
  chipRadius: 999,
  fieldRadius: 999,
  roundRadius: 999,
};

export const radius = {
  sm: geometry.fieldRadius,
  md: geometry.cardRadius,
  lg: geometry.cardRadius,
  sheet: geometry.cardRadius,
  tile: geometry.tileRadius,
  pill: 999,
  button: geometry.buttonRadius,
  chip: geometry.chipRadius,
  field: geometry.fieldRadius,
  round: geometry.roundRadius,
};

export const spacing = { xs: 6, sm: 10, md: 16, lg: 24, xl: 32, screen: geometry.screenPadding };

export const motion = { pressScale: 0.98, pressMs: 150 };

/** Opacities of a disabled control. */
export const alpha = { disabledContainer: 0.12, disabledContent: 0.38 };

/** What the place bar covers at the foot of a place, with the space around it. */
export const PLACE_BAR_ROOM = 84;
