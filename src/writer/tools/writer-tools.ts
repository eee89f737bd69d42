import { homeOnGlow } from "../../ui/glow/glow";
import { icons } from "../../ui/icons";
import type { SendingTool } from "./exchange";

/** The button that sends: it has the tool's name, and says other words while the tool works. */
interface SendLook {
  working: string;
  /** What screen readers say in place of `working`. */
  spoken: string;
  emoji?: string;
  icon?: string;
}

/** What the pages of the writer's tools say and show each in their own way. */
export interface WriterTool extends SendingTool {
  title: string;
  lede: string;
  badge: { word: string; dot: string; capitals?: boolean };
  placeholder: string;
  send: SendLook;
  /** Set apart from the field, not among what stands in its pill. */
  sendsBeside?: boolean;
  footer: string;
  footerIcon: string;
  /** The one colour on the page that isn't the glow's. */
  accent: string;
  /** The edge around the field. */
  edge: { rest: string; focused: string };
  /** How far controls shrink under the finger, where the tool has a measure of its own. */
  pressScale?: number;
  fontLink?: string;
}

const common = {
  emptyNote: "Type a draft.",
  badge: { word: "ON-DEVICE", dot: homeOnGlow.ink },
  placeholder: "Type a draft...",
  footer: "Runs entirely on this phone. Zero cloud logs. 100% private.",
  footerIcon: icons.shield,
  accent: homeOnGlow.ink,
  edge: { rest: homeOnGlow.line, focused: homeOnGlow.chipLine },
};

export const FIX: WriterTool = {
  ...common,
  mode: "grammar",
  act: "fix grammar",
  acting: "fixing grammar",
  title: "Fix",
  sample: "Hey wyd u free",
  lede: "Type below like a chat. We send back a cleaner version. Tap copy when it lands.",
  badge: { word: "On-device", dot: "#34D399" },
  placeholder: "Type a draft or paste message...",
  send: { working: "Fixing", spoken: "Fixing", emoji: "✨" },
  accent: "#FFB7A8",
  fontLink: "kiru-grammar-fix-type",
};

export const REWRITE: WriterTool = {
  ...common,
  mode: "rewrite",
  act: "rewrite",
  acting: "rewriting",
  emptyNote: "Drop words here first...",
  title: "Rewrite",
  lede: "Type below like a chat. We send back a punchier version. Tap copy when it lands.",
  send: { working: "…", spoken: "Rewriting" },
  sendsBeside: true,
  edge: { rest: homeOnGlow.line, focused: homeOnGlow.ink },
};

export const DETECT: WriterTool = {
  ...common,
  mode: "detect",
  act: "detect AI",
  acting: "detecting AI",
  title: "Detect",
  lede: "Paste a draft. We tell you how AI it sounds and how to soften it.",
  placeholder: "Type or paste a draft...",
  send: { working: "Checking", spoken: "Checking", icon: icons.bolt },
  accent: "#7FE0C3",
  footer: "RUNS ENTIRELY ON THIS PHONE. ZERO CLOUD LOGS. 100% PRIVATE.",
  footerIcon: icons.lock,
  edge: { rest: homeOnGlow.line, focused: "rgba(18, 12, 26, 0.6)" },
  fontLink: "kiru-detect-type",
};

export const TRANSLATE: WriterTool = {
  ...common,
  mode: "translate",
  act: "translate",
  acting: "translating",
  title: "Translate",
  lede: "Type below like a chat. We send it back in another language, still sounding like you. Tap copy when it lands.",
  send: { working: "…", spoken: "Translating", icon: icons.chevron },
  accent: "#F5C26B",
  edge: { rest: homeOnGlow.chipLine, focused: homeOnGlow.muted },
  pressScale: 0.95,
  fontLink: "kiru-translate-type",
};

export const HUMANIZE: WriterTool = {
  ...common,
  mode: "humanize",
  act: "humanize",
  acting: "humanizing",
  title: "Humanize",
  lede: "Type below like a chat. We send back something that sounds like a text, not a report. Tap copy when it lands.",
  badge: { word: "On-device", dot: homeOnGlow.ink, capitals: true },
  send: { working: "Working", spoken: "Humanizing", icon: icons.arrow },
  accent: "#2B6343",
  fontLink: "kiru-humanize-type",
};
