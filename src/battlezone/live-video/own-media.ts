import type { Facing, LiveSource, OwnTrack } from "../../platform/live-video/live-room.types";

/** Why something couldn't be opened or dropped. */
export type MediaFailures = ReadonlyMap<LiveSource, unknown>;

type Open = (source: LiveSource, facing: Facing) => Promise<OwnTrack>;

/** What the user sends into a live room. Whatever is opened here can be ended at once, at any moment. */
export function createOwnMedia(open: Open) {
  const tracks = new Map<LiveSource, OwnTrack>();
  /** Raised whenever everything ends: what was being opened then is not wanted any more. */
  let ends = 0;

  const drop = async (source: LiveSource) => {
    const track = tracks.get(source);
    tracks.delete(source);
    // It has stopped in any case; a room that is gone needs to hear nothing.
    await track?.drop().catch(() => {});
  };

  const send = async (source: LiveSource, facing: Facing) => {
    if (tracks.get(source)?.isSent()) return;
    const start = ends;
    await drop(source);
    if (start !== ends) return;
    const track = await open(source, facing);
    // The room may hold a track back until it is connected: until then nobody else could end it.
    if (start !== ends) return track.stop();
    tracks.set(source, track);
    try {
      await track.publish();
    } catch (failure) {
      if (start !== ends) return;
      await drop(source);
      throw failure;
    }
  };

  return {
    /**
     * Opens and drops until exactly that is sent, and tells what failed. A camera that fails doesn't cost
     * the microphone.
     */
    async sync(wanted: Record<LiveSource, boolean>, facing: Facing): Promise<MediaFailures> {
      const start = ends;
      const failures = new Map<LiveSource, unknown>();
      // While a lost line is mended, the first one waits for it; and by their picture a fighter is counted.
      for (const source of ["camera", "microphone"] as const) {
        if (start !== ends) break;
        const job = wanted[source] ? send(source, facing) : drop(source);
        await job.catch((failure) => failures.set(source, failure));
      }
      return failures;
    },

    /** The next `sync` opens another one in its place. */
    stopCamera: () => tracks.get("camera")?.stop(),

    /** Whether there was a camera to turn. */
    async turn(facing: Facing): Promise<boolean> {
      const camera = tracks.get("camera");
      await camera?.turn(facing);
      return camera !== undefined;
    },

    endAll(): void {
      ends += 1;
      for (const track of tracks.values()) {
        track.stop();
        void track.drop().catch(() => {});
      }
      tracks.clear();
    },
  };
}
