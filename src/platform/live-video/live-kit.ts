import { answerOr } from "../native-answer";
import { hasNativeParts } from "../native-parts";
import { installAbortReason } from "./abort-reason";
import type { LiveKit } from "./live-kit.types";
import { NoLiveVideo } from "./no-live-video";
import { installVideoSettings } from "./video-settings";

let kit: Promise<LiveKit> | null = null;

/** The kit that carries live video, from the first live room on: a host app may lack its native side. */
export function loadLiveKit(): Promise<LiveKit> {
  kit ??= load().catch((error) => {
    kit = null;
    throw error;
  });
  return kit;
}

/** The client needs what a browser has, and finds it only after the phone's part has come. */
async function load(): Promise<LiveKit> {
  if (!hasNativeParts("LivekitReactNativeModule", "WebRTCModule")) {
    throw new NoLiveVideo();
  }
  const { AudioSession, registerGlobals } = await import("@livekit/react-native");
  registerGlobals();
  installVideoSettings();
  installAbortReason();
  const client = await import("livekit-client");
  client.setLogLevel("error");
  return {
    client,
    // Cameras and microphones wait for the sound, in every room.
    startSound: () => answerOr(undefined, AudioSession.startAudioSession()),
    stopSound: () => answerOr(undefined, AudioSession.stopAudioSession()),
    playVoices: () => {},
  };
}
