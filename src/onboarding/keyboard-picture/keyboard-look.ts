/*
 * Holds the colours and shadows of the pictured keyboard and picks the set of colours for an
 * appearance. The light set is the base and the dark one a copy with another chat page, so the
 * keyboard looks the same in both. Shadows are built when the module loads, fonts only on request.
 */
import { drawnShadow } from "../../platform/drawing/shadow";
import { loadWebFonts } from "../../platform/drawing/web-fonts";
import { type Appearance, resolveScreenLook } from "../../ui/look/screen-look";
import { homeSoftShadow } from "../../ui/look/shadows";

/** Of the keyboard itself, which is dark in both appearances, and of the chat page above it. */
export const keyboardLook = {
  chat: "#F7F4EE",
  sheet: "#121214",
  chip: "#2A2A2E",
  key: "#46464B",
  quietKey: "#2A2A2E",
  returnKey: "#2F7BF6",
  onDevice: "#34D399",
  white: "#FFFFFF",
  white90: "rgba(255, 255, 255, 0.9)",
  white70: "rgba(255, 255, 255, 0.7)",
  white50: "rgba(255, 255, 255, 0.5)",
  black: "#000000",
};

/**
 * Being a spread, it follows any change to the base colours except chat, the one it replaces.
 */
const darkKeyboardLook: typeof keyboardLook = { ...keyboardLook, chat: "#1C1626" };

/**
 * An appearance left out counts as light.
 */
export const resolveKeyboardLook = (appearance: Appearance = "light") =>
  resolveScreenLook(appearance, keyboardLook, darkKeyboardLook);

export const keyboardChatWash = { backgroundColor: keyboardLook.chat };
export const keyboardBubbleShadow = homeSoftShadow;

/** Cast upwards, onto the chat. */
export const keyboardSheetShadow = drawnShadow({
  boxShadow: "0 -8px 24px -4px rgba(0, 0, 0, 0.45)",
  shadowColor: "#000000",
  shadowOffset: { width: 0, height: -8 },
  shadowOpacity: 0.4,
  shadowRadius: 12,
  elevation: 12,
});

/**
 * White, so it reads as a glow; a black shadow would hardly show on the near-black sheet.
 */
export const keyboardChipShadow = drawnShadow({
  boxShadow: "0 2px 8px 0 rgba(255, 255, 255, 0.18)",
  shadowColor: "#FFFFFF",
  shadowOffset: { width: 0, height: 2 },
  shadowOpacity: 0.18,
  shadowRadius: 4,
  elevation: 2,
});

export const keyboardKeyShadow = drawnShadow({
  boxShadow: "0 1px 0 0 rgba(0, 0, 0, 0.6)",
  shadowColor: "#000000",
  shadowOffset: { width: 0, height: 1 },
  shadowOpacity: 0.6,
  shadowRadius: 0,
  elevation: 1,
});

/**
 * A function, so importing the colours doesn't load fonts.
 */
export const ensureKeyboardFonts = () =>
  loadWebFonts("kiru-keyboard-status-type", ["Plus Jakarta Sans:wght@400;500;600;700"]);
