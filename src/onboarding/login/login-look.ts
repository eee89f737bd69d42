/*
 * Gathers the typefaces, shadows and colours for login pages and has their web fonts loaded.
 * Several exports only give a shared look a login name, so a change to the shared one shows here
 * too. The light palette sets the keys, the dark one replaces part of the values, and a resolver
 * takes the appearance, light by default, to choose.
 */
import { loadWebFonts } from "../../platform/drawing/web-fonts";
import { homeLook } from "../../ui/look/home-look";
import { type Appearance, resolveScreenLook } from "../../ui/look/screen-look";
import { homeCardShadow, homeSoftShadow, liftStyle } from "../../ui/look/shadows";
import { SHELL_MESH_CANVAS, shellMeshStyle } from "../../ui/look/shell-canvas";
import { italicFace, typeface } from "../../ui/look/typefaces";

export const loginSerifTitle = () => typeface("regular");
export const loginSerifItalic = italicFace;

/**
 * Asks for the serif upright (0) and italic (1), and for the sans in four weights; another weight
 * would have to be added here.
 */
export const ensureLoginFonts = () =>
  loadWebFonts("kiru-login-type", [
    "Instrument Serif:ital@0;1",
    "Plus Jakarta Sans:wght@400;500;600;700",
  ]);

/**
 * These four are aliases, not copies: changing such an object in place would change the shared
 * look.
 */
export const loginMeshStyle = shellMeshStyle;
export const loginCardShadow = homeCardShadow;
export const loginDarkBtnShadow = liftStyle;
export const loginBadgeShadow = homeSoftShadow;

/** For a login page on a plain canvas; the one that the app shows stands on the glow. */
export const loginLook = {
  canvas: SHELL_MESH_CANVAS,
  ink: "#292524",
  muted: "#78716C",
  white: "#FFFFFF",
  white80: "rgba(255, 255, 255, 0.8)",
  white70: "rgba(255, 255, 255, 0.7)",
  white60: "rgba(255, 255, 255, 0.6)",
  peach: "#FFE5D4",
  rose: "#FFD6DD",
  mint: "#DDF5EA",
  mintText: "#047857",
  emerald400: "#34D399",
  emerald500: "#10B981",
  amber: "#FFB703",
  avatarFrom: "#FFB7B2",
  avatarTo: "#E0AAFF",
  stoneBorder: "#E7E5E4",
  stoneBorder70: "rgba(231, 229, 228, 0.7)",
  ink25: "rgba(41, 37, 36, 0.25)",
  ink05: "rgba(41, 37, 36, 0.05)",
  field: "#FAFAF9",
  fieldInk: "#6B6560",
  line: "#E7E5E4",
  coral: homeLook.coral,
};

type LoginLook = typeof loginLook;

/**
 * A key left out here keeps its light value, as amber, coral, the two emeralds and the avatar
 * colours do. Names keep their role and not their shade: white is the dark #292524 here, and ink
 * the pale #FAF7F2.
 */
const darkLoginLook: LoginLook = {
  ...loginLook,
  canvas: "#1C1917",
  ink: "#FAF7F2",
  muted: "#A8A29E",
  white: "#292524",
  white80: "rgba(41, 37, 36, 0.8)",
  white70: "rgba(41, 37, 36, 0.7)",
  white60: "rgba(41, 37, 36, 0.6)",
  peach: "#3F2E24",
  rose: "#40282D",
  mint: "#1E3A2A",
  mintText: "#6EE7B7",
  stoneBorder: "#44403C",
  stoneBorder70: "rgba(68, 64, 60, 0.7)",
  ink25: "rgba(250, 247, 242, 0.25)",
  ink05: "rgba(250, 247, 242, 0.08)",
  field: "#1F1C1A",
  fieldInk: "#D6D3D1",
  line: "#44403C",
};

export const resolveLoginLook = (appearance: Appearance = "light"): LoginLook =>
  resolveScreenLook(appearance, loginLook, darkLoginLook);
