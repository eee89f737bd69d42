import type { LocalTrack, Room } from "livekit-client";
import { isSameList } from "../is-same-list";
import { createStore, type Store } from "../store";
import { loadLiveKit } from "./live-kit";
import type { LiveKit } from "./live-kit.types";
import type { Facing, LiveSight, LiveSource, OwnTrack } from "./live-room.types";

export interface LiveRoom {
  sight: Store<LiveSight>;
  connect: (url: string, token: string) => Promise<void>;
  /**
   * Lets the room be heard, if the browser or the phone does, or silences it: Android plays its voices on
   * behind other apps, also once the phone's sound has been given back.
   */
  hear: (isHeard: boolean) => Promise<void>;
  open: (source: LiveSource, facing: Facing) => Promise<OwnTrack>;
  leave: () => void;
}

const NO_SIGHT: LiveSight = {
  isJoined: false,
  canPublish: false,
  canHear: false,
  cameras: [],
  openMics: new Set(),
};

/**
 * The pauses in which the kit mends a lost line; the last one comes again and again. Left to itself it waits ever
 * longer, also once the network is back, and then gives up the room: with that the user's own picture would go, by
 * which they are counted. A line that the server refuses ends all the same.
 */
const MENDING_MS = [0, 300, 1200, 2700];

interface LiveRoomEvents {
  /**
   * The connection is given up. The user may come back, but not after being sent away, or taking the same
   * seat twice.
   */
  onLost: (mayReturn: boolean) => void;
  /** The server has muted the user: nobody hears them any more. */
  onMicMuted: () => void;
}

/** A live video room that nobody has joined yet. */
export async function createLiveRoom({ onLost, onMicMuted }: LiveRoomEvents): Promise<LiveRoom> {
  const kit = await loadLiveKit();
  const { DefaultReconnectPolicy, DisconnectReason, Room, RoomEvent, VideoPresets } = kit.client;
  const { resolution } = VideoPresets.h720;
  const mending = new DefaultReconnectPolicy(MENDING_MS);
  const room = new Room({
    adaptiveStream: false,
    dynacast: false,
    singlePeerConnection: false,
    publishDefaults: { videoCodec: "vp8", simulcast: false, backupCodec: false },
    videoCaptureDefaults: { resolution },
    reconnectPolicy: {
      nextRetryDelayInMs: ({ retryCount, ...lost }) =>
        mending.nextRetryDelayInMs({
          ...lost,
          retryCount: Math.min(retryCount, MENDING_MS.length - 1),
        }),
    },
  });
  failOn404(room, kit);
  const sight = createStore(NO_SIGHT);
  /** While a lost line is mended, the room lacks it for long: the user is seen and judged on their own phone. */
  let ownCamera: LocalTrack | null = null;
  const look = () => sight.set(sightOf(room, kit, ownCamera, sight.get()));
  const showOwn = (camera: LocalTrack | null) => {
    ownCamera = camera;
    look();
  };
  for (const event of [
    RoomEvent.ConnectionStateChanged,
    RoomEvent.ParticipantConnected,
    RoomEvent.ParticipantDisconnected,
    RoomEvent.ParticipantPermissionsChanged,
    RoomEvent.TrackSubscribed,
    RoomEvent.TrackUnsubscribed,
    RoomEvent.TrackPublished,
    RoomEvent.TrackUnpublished,
    RoomEvent.LocalTrackPublished,
    RoomEvent.LocalTrackUnpublished,
    RoomEvent.TrackMuted,
    RoomEvent.TrackUnmuted,
    RoomEvent.AudioPlaybackStatusChanged,
  ] as const) {
    room.on(event, look);
  }
  kit.playVoices(room);
  let volume = 1;
  room.on(RoomEvent.ParticipantConnected, (person) => person.setVolume(volume));

  const forGood = [
    DisconnectReason.DUPLICATE_IDENTITY,
    DisconnectReason.PARTICIPANT_REMOVED,
    DisconnectReason.ROOM_DELETED,
  ];
  room.on(RoomEvent.Disconnected, (reason) => {
    if (reason === DisconnectReason.CLIENT_INITIATED) return;
    onLost(reason === undefined || !forGood.includes(reason));
  });

  return {
    sight,
    connect: (url, token) => room.connect(url, token),
    async hear(isHeard) {
      volume = isHeard ? 1 : 0;
      for (const person of room.remoteParticipants.values()) person.setVolume(volume);
      if (isHeard) await room.startAudio();
    },
    async open(source, facing) {
      const wanted =
        source === "camera" ? { video: { facingMode: facing, resolution } } : { audio: true };
      const [track] = await room.localParticipant.createTracks(wanted).catch(fail);
      if (!track) throw new Error("");
      const { Restarted, Muted } = kit.client.TrackEvent;
      let { mediaStream } = track;
      // The kit opens it anew by itself, too, once a lost line is back.
      track.on(Restarted, () => {
        release(mediaStream);
        mediaStream = track.mediaStream;
        look();
      });
      if (source === "camera") showOwn(track);
      else track.on(Muted, onMicMuted);
      return ownTrack(room, track, {
        turn: (side) => restart(track, kit, side).catch(fail),
        onStopped: () => {
          release(mediaStream);
          // What is being opened anew just now comes all the same.
          track.on(Restarted, () => release(mediaStream));
          if (track === ownCamera) showOwn(null);
        },
      });
    },
    leave: () => void room.disconnect().catch(() => {}),
  };
}

/**
 * After a 404 the client tries again at once, and without end, when it joins and when it comes back. By
 * another name the same failure counts like all others.
 */
function failOn404({ engine: { client } }: Room, { client: kit }: LiveKit): void {
  const { ConnectionError, ConnectionErrorReason } = kit;
  const join = client.join.bind(client);
  client.join = (...how) =>
    join(...how).catch((failure) => {
      if (failure?.reason !== ConnectionErrorReason.ServiceNotFound) throw failure;
      throw ConnectionError.internal(failure.message);
    });
}

/** Phones fail with plain records. */
function fail(failure: unknown): never {
  if (failure instanceof Error) throw failure;
  const { message } = failure as { message?: unknown };
  throw new Error(typeof message === "string" ? message : "");
}

/** Without the size, a browser may fall back to a small picture. */
async function restart(track: LocalTrack, { client }: LiveKit, facingMode: Facing): Promise<void> {
  const { resolution } = client.VideoPresets.h720;
  if (track instanceof client.LocalVideoTrack) await track.restartTrack({ facingMode, resolution });
}

/** A phone keeps all that a camera has opened, also one that is off, until its stream is released. */
const release = (stream?: MediaStream & { release?: () => void }) => stream?.release?.();

function ownTrack(
  { localParticipant }: Room,
  track: LocalTrack,
  { turn, onStopped }: Pick<OwnTrack, "turn"> & { onStopped: () => void },
): OwnTrack {
  const stop = () => {
    track.stop();
    track.mediaStreamTrack.stop();
    onStopped();
  };
  return {
    isSent: () =>
      track.mediaStreamTrack.readyState === "live" &&
      localParticipant.getTrackPublications().some((sent) => sent.track === track),
    // Why it fails is said in words for programs.
    publish: async () => void (await localParticipant.publishTrack(track).catch(() => fail({}))),
    turn,
    stop,
    async drop() {
      stop();
      await localParticipant.unpublishTrack(track, true);
    },
  };
}

/** Parts that are as they were stay the same, so that nothing is drawn for them. */
function sightOf(
  room: Room,
  { client }: LiveKit,
  ownCamera: LocalTrack | null,
  before: LiveSight,
): LiveSight {
  const { ConnectionState, Track } = client;
  const people = [room.localParticipant, ...room.remoteParticipants.values()];
  const cameras = people.flatMap((person) => {
    const media = person.isLocal
      ? ownCamera
      : person.getTrackPublication(Track.Source.Camera)?.track;
    if (!media?.mediaStream) return [];
    // A server may send somebody's next picture by the way of the one before.
    const known = before.cameras.find(
      ({ track }) => track.stream === media.mediaStream && track.id === media.mediaStreamTrack.id,
    );
    const track = {
      id: media.mediaStreamTrack.id,
      stream: media.mediaStream,
      media: media.mediaStreamTrack,
    };
    return [known ?? { identity: person.identity, isOwn: person.isLocal, track }];
  });
  const openMics = people
    .filter((person) => person.isMicrophoneEnabled)
    .map(({ identity }) => identity);
  const now: LiveSight = {
    isJoined:
      room.state === ConnectionState.Connected || room.state === ConnectionState.SignalReconnecting,
    canPublish: room.localParticipant.permissions?.canPublish ?? false,
    canHear: room.canPlaybackAudio,
    cameras: isSameList(cameras, before.cameras) ? before.cameras : cameras,
    openMics: isSameList(openMics, [...before.openMics]) ? before.openMics : new Set(openMics),
  };
  // Mostly an onlooker has come or gone.
  const parts = Object.keys(now) as (keyof LiveSight)[];
  return parts.every((part) => now[part] === before[part]) ? before : now;
}
