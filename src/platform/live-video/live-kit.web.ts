import type { Room } from "livekit-client";
import type { LiveKit } from "./live-kit.types";
import { takePhoneMedia } from "./phone-media";
import { installVideoSettings } from "./video-settings";

export async function loadLiveKit(): Promise<LiveKit> {
  takePhoneMedia();
  installVideoSettings();
  const client = await import("livekit-client");
  client.setLogLevel("error");

  /** A browser plays a voice only through an element of the page. */
  const playVoices = (room: Room) => {
    const { RoomEvent, Track } = client;
    const players = new Map<object, HTMLMediaElement>();
    room.on(RoomEvent.TrackSubscribed, (track) => {
      if (track.kind !== Track.Kind.Audio) return;
      const player = track.attach();
      players.set(track, player);
      document.body.append(player);
    });
    room.on(RoomEvent.TrackUnsubscribed, (track) => {
      players.get(track)?.remove();
      players.delete(track);
    });
  };
  // A browser's sound belongs to nobody.
  return { client, startSound: async () => {}, stopSound: async () => {}, playVoices };
}
