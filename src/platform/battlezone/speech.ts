import { Vibration } from "react-native";
import { quietly } from "../quietly";
import { battleZoneModule } from "./modules";

const speaker = () => battleZoneModule("BattleZoneSpeak");

export const poseSpeakReady = () => Boolean(speaker()?.say);

/** Speaks a short line in place of the one before; false when the phone can't. */
export function speakPose(text: string): boolean {
  const line = text.trim();
  const module = speaker();
  if (!line || !module?.say) return false;
  try {
    void Promise.resolve(module.say(line)).catch(() => {});
    return true;
  } catch {
    return false;
  }
}

export const stopPoseSpeak = () => quietly(() => speaker()?.stop?.());

const REP_MS = 36;

/** Lets a rep be felt. */
export const pulseRep = () => quietly(() => Vibration.vibrate(REP_MS));
