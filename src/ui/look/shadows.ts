import { drawnShadow } from "../../platform/drawing/shadow";

export const whisperShadow = "0 4px 20px -2px rgba(0, 0, 0, 0.05)";

/** Lifts buttons and panels off a plain page. */
export const liftStyle = drawnShadow({
  boxShadow: whisperShadow,
  shadowColor: "#000000",
  shadowOffset: { width: 0, height: 4 },
  shadowOpacity: 0.08,
  shadowRadius: 12,
  elevation: 3,
});

export const elevation = { ctaShadow: liftStyle, cardShadow: liftStyle };

export const shadows = elevation;

export const homeCardShadow = drawnShadow({
  boxShadow: "0 8px 24px -6px rgba(0, 0, 0, 0.04), 0 2px 6px -1px rgba(0, 0, 0, 0.02)",
  shadowColor: "#000000",
  shadowOffset: { width: 0, height: 4 },
  shadowOpacity: 0.06,
  shadowRadius: 10,
  elevation: 2,
});

/** Under buttons, pills and chips. */
export const homeSoftShadow = drawnShadow({
  boxShadow: "0 10px 30px -8px rgba(18, 18, 20, 0.06), 0 2px 8px -2px rgba(18, 18, 20, 0.04)",
  shadowColor: "#121214",
  shadowOffset: { width: 0, height: 6 },
  shadowOpacity: 0.08,
  shadowRadius: 14,
  elevation: 3,
});

/** Deep enough to lift a dark card off the glow. */
export const homeGlowCardShadow = drawnShadow({
  boxShadow: "0 8px 10px -2px rgba(0, 0, 0, 0.82), 0 2px 4px 0 rgba(0, 0, 0, 0.55)",
  shadowColor: "#000000",
  shadowOffset: { width: 0, height: 6 },
  shadowOpacity: 0.4,
  shadowRadius: 8,
  elevation: 8,
});
