/** What a phone films and hears, and the streams that its views show. */
import { MediaStreamTrack } from "werift";
import { playFilm } from "../../server/live/film";

type Kind = "audio" | "video";

/** The phone's own camera or microphone. */
interface OwnTrack {
  media: MediaStreamTrack;
  stop: () => void;
  /** Through them the phone's other parts get the camera's pictures. */
  effects: string[];
}

const openCamera = () => playFilm("server/live/films/workout-1.ivf");

/** The room is quiet. */
function openMicrophone() {
  const media = new MediaStreamTrack({ kind: "audio" });
  return { media, stop: media.stop };
}

/** A picture without a newer one for so long stands still. */
const STILL_MS = 1000;

/** `open` names whatever the phone has opened and not closed yet. */
export function createMedia(open: Map<string, string>) {
  const own = new Map<string, OwnTrack>();
  /** The tracks of each stream, by the address that views know. */
  const streams = new Map<string, Set<string>>();
  /** When the latest packet of each track came. */
  const latest = new Map<string, number>();
  /** Voices of others play on whoever has the phone's sound, until they are silenced one by one. */
  const voices = new Set<string>();
  const silenced = new Set<string>();

  const watch = (id: string, media: MediaStreamTrack) =>
    media.onReceiveRtp.subscribe(() => void latest.set(id, Date.now()));

  const openTrack = (kind: Kind, settings: object) => {
    const id = crypto.randomUUID();
    const track = kind === "video" ? openCamera() : openMicrophone();
    own.set(id, { ...track, effects: [] });
    open.set(id, kind === "video" ? "camera" : "microphone");
    watch(id, track.media);
    return { id, kind, settings, enabled: true, remote: false, readyState: "live" };
  };
  const closeTrack = (id: string) => {
    own.get(id)?.stop();
    own.delete(id);
    open.delete(id);
  };

  const modules = {
    getUserMedia(
      wanted: Partial<Record<Kind, object>>,
      done: (stream: string, tracks: object[]) => void,
    ) {
      const tracks = (["audio", "video"] as const).flatMap((kind) =>
        wanted[kind] ? [openTrack(kind, wanted[kind])] : [],
      );
      const stream = crypto.randomUUID();
      streams.set(stream, new Set(tracks.map(({ id }) => id)));
      done(stream, tracks);
    },
    /** Only what is released gives its camera or microphone back. */
    mediaStreamTrackSetEnabled() {},
    mediaStreamTrackRelease: closeTrack,
    mediaStreamTrackSetVolume: (_peer: number, id: string, volume: number) =>
      void (volume > 0 ? silenced.delete(id) : silenced.add(id)),
    mediaStreamTrackSetVideoEffects(id: string, effects: string[]) {
      const track = own.get(id);
      if (track) track.effects = effects;
    },
    mediaStreamCreate: (stream: string) => void streams.set(stream, new Set()),
    mediaStreamAddTrack: (stream: string, _peer: number, id: string) =>
      void streams.get(stream)?.add(id),
    mediaStreamRemoveTrack: (stream: string, _peer: number, id: string) =>
      void streams.get(stream)?.delete(id),
    mediaStreamRelease: (stream: string) => void streams.delete(stream),
  };

  return {
    modules,
    ownTrack: (id: string) => own.get(id)?.media,
    /** Takes in what somebody else sends, and gives the address of its stream. */
    receive(id: string, media: MediaStreamTrack): string {
      const stream = crypto.randomUUID();
      streams.set(stream, new Set([id]));
      watch(id, media);
      if (media.kind === "audio") voices.add(id);
      return stream;
    },
    /** How many others can be heard. */
    heard: () =>
      [...open.values()].includes("connection")
        ? [...voices].filter((id) => !silenced.has(id)).length
        : 0,
    isMoving: (stream: unknown) =>
      [...(streams.get(String(stream)) ?? [])].some(
        (id) => Date.now() - (latest.get(id) ?? 0) < STILL_MS,
      ),
    isFilmedWith: (effect: string) =>
      [...own.values()].some(({ effects }) => effects.includes(effect)),
  };
}
