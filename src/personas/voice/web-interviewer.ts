import type { Session } from "../../services/http/session";
import { HOME_GLOW_CANVAS, homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { homeLook } from "../../ui/look/home-look";
import { buildGeminiLiveHtml } from "./page/live-page";
import { mintVoiceEphemeral } from "./voice-client";

const THEME = {
  ink: homeOnGlow.ink,
  muted: homeOnGlow.muted,
  surface: homeGlowCardPlate,
  accent: homeLook.coral,
  onAccent: homeOnGlow.plate,
  wash: HOME_GLOW_CANVAS,
};

/** A page that leads one interview, for phones without an interviewer of their own. */
export async function callWebInterviewer(session: Session) {
  const { ephemeral_token: ephemeralToken, model } = await mintVoiceEphemeral(session, {});
  return {
    html: buildGeminiLiveHtml({ ephemeralToken, model, theme: THEME, showsErrors: false }),
    /** It connects to nobody, and reports nothing. */
    isPreview: ephemeralToken.startsWith("lab-"),
  };
}
