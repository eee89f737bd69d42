/** A phone that gets into live rooms, with a camera, a detector, and a live video server to reach. */
import { setTimeout as wait } from "node:timers/promises";
import { createServer } from "../../server/app";
import { createDetector } from "./detector";
import { createMedia } from "./media";
import { type OnlineOptions, startOnlinePhone } from "./network";
import { createPeers } from "./peers";
import { createSockets } from "./sockets";

interface LivePhone {
  /** For whoever waits in vain. */
  look: () => string[];
  /** Goes dark if nobody has touched it for long. */
  rest: () => void;
  end: () => Promise<unknown>;
}

const phones = new Set<LivePhone>();

// One clock for the phones and their server, which tests can move.
beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  await Promise.all([...phones].map(({ end }) => end()));
  phones.clear();
});

const STEP_MS = 50;
const DARK_MS = 30_000;
const LONGEST_MS = 60_000;

/**
 * Lets time pass until something holds. It runs faster than real time does, but not too fast for the
 * connections: what they send takes its real way.
 */
export async function until(holds: () => boolean): Promise<void> {
  for (let ms = 0; !holds(); ms += STEP_MS) {
    if (ms > LONGEST_MS) {
      const seen = [...phones].map(({ look }) => look().join(" | "));
      throw new Error([`It never came to ${holds}`, ...seen].join("\n\n"));
    }
    for (const { rest } of phones) rest();
    await jest.advanceTimersByTimeAsync(STEP_MS);
    await wait(STEP_MS / 10);
  }
}

export function startLivePhone(
  email: string,
  { server = createServer(), host, ...options }: OnlineOptions = {},
) {
  const open = new Map<string, string>();
  // An app hears of nothing while it still asks for something.
  const tell = (event: string, payload: object) =>
    void Promise.resolve().then(() => phone.tell(event, payload));
  const media = createMedia(open);
  const peers = createPeers(tell, media, open);
  const sockets = createSockets(tell, server, open);
  const { film, spoken, modules } = createDetector(tell, media, open);

  const phone = startOnlinePhone(email, {
    ...options,
    server,
    host: {
      ...modules,
      WebRTCModule: { ...media.modules, ...peers.modules },
      LivekitReactNativeModule: {
        startAudioSession: async () => void open.set("sound", "sound"),
        stopAudioSession: async () => void open.delete("sound"),
      },
      WebSocketModule: sockets.modules,
      ...host,
    },
  });
  phones.add({
    rest() {
      const isLeft = Date.now() - phone.finger.touchedAt() > DARK_MS;
      if (isLeft && !open.has("screen")) phone.showHomeScreen(true);
    },
    look: () => [...phone.complaints, ...open.values(), ...phone.texts().slice(-30)],
    end() {
      sockets.end();
      return peers.end();
    },
  });

  /** Views with this label, or one like it. */
  const labelled = (label: string | RegExp) =>
    phone.views().filter(({ props: { accessibilityLabel: own } }) => {
      if (typeof own !== "string") return false;
      return typeof label === "string" ? own === label : label.test(own);
    });

  return {
    ...phone,
    film,
    spoken,
    /** What the phone has opened and not closed yet. */
    open: () => [...open.values()].sort(),
    heard: media.heard,
    /** How many live pictures show and move. */
    pictures: () =>
      phone
        .views()
        .filter(({ view, props }) => view === "RTCVideoView" && media.isMoving(props.streamURL))
        .length,
    shows: (label: string | RegExp) => labelled(label).length > 0,
    placeNamed: (label: string | RegExp) => phone.screen.placeOf(labelled(label)[0]),
  };
}
