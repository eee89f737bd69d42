import { buildGeminiLiveHtml } from "./live-page";

const RATE = 48_000;

/** The test's engine has it, as browsers do, but the phone's doesn't. */
const { btoa } = globalThis as unknown as { btoa: (bytes: string) => string };

/** Samples as they travel. */
export const base64 = (samples: Int16Array) =>
  btoa(String.fromCharCode(...new Uint8Array(samples.buffer)));

/** A control of the page. */
interface Element {
  textContent: string;
  disabled: boolean;
  hidden: boolean;
  onclick: () => void;
}

/** Opens the page in a browser whose service, sound card and microphone are in the test's hands. */
export async function openLivePage(
  options: Partial<Parameters<typeof buildGeminiLiveHtml>[0]> = {},
  microphone: "allowed" | "refused" = "allowed",
) {
  const html = buildGeminiLiveHtml({
    ephemeralToken: "auth_tokens/one",
    model: "live",
    ...options,
  });
  const elements: Record<string, Element> = {};
  for (const [, tag = "", id = "", text = ""] of html.matchAll(
    /<(\w+ id="(\w+)"[^>]*)>([^<]*)</g,
  )) {
    const is = (state: string) => tag.includes(` ${state}`);
    const [disabled, hidden] = [is("disabled"), is("hidden")];
    elements[id] = { textContent: text, disabled, hidden, onclick: () => {} };
  }

  const posted: Record<string, string>[] = [];
  const sent: Record<string, unknown>[] = [];
  const line = {
    url: "",
    readyState: 1,
    onopen: () => {},
    onclose: () => {},
    onerror: () => {},
    onmessage: (_: { data: unknown }) => {},
    send: (frame: string) => void sent.push(JSON.parse(frame)),
    close: () => {
      line.readyState = 3;
    },
  };

  /** What the interviewer's voice plays: when each piece starts, and how long it is. */
  const playing: { start: number; seconds: number }[] = [];
  const track = { stop: jest.fn() };
  const blocks = {
    onaudioprocess: (_: object) => {},
    connect() {},
    disconnect() {},
  };
  const context = {
    state: "running",
    sampleRate: RATE,
    currentTime: 0,
    onstatechange: () => {},
    resume: async () => {
      context.state = "running";
      context.onstatechange();
    },
    suspend: async () => {
      context.state = "suspended";
    },
    close: async () => {},
    createMediaStreamSource: () => ({ connect() {}, disconnect() {} }),
    createScriptProcessor: () => blocks,
    createGain: () => ({ gain: { value: 1 }, connect() {}, disconnect() {} }),
    createBuffer: (_: number, length: number) => ({
      duration: length / RATE,
      getChannelData: () => new Float32Array(length),
    }),
    createBufferSource: () => {
      const source = {
        buffer: { duration: 0 },
        connect() {},
        start: (start: number) => void playing.push({ start, seconds: source.buffer.duration }),
        stop: () => void playing.pop(),
      };
      return source;
    },
  };

  const window: Record<string, unknown> = {
    ReactNativeWebView: { postMessage: (text: string) => void posted.push(JSON.parse(text)) },
    AudioContext: jest.fn(() => context),
  };
  let tellSight = () => {};
  const document = {
    hidden: false,
    getElementById: (id: string) => elements[id],
    addEventListener(event: string, hear: () => void) {
      if (event === "visibilitychange") tellSight = hear;
    },
  };
  const navigator = {
    mediaDevices: {
      getUserMedia: async () => {
        if (microphone === "refused") throw new Error("Permission denied");
        return { getTracks: () => [track] };
      },
    },
  };
  const WebSocket = jest.fn((url: string) => Object.assign(line, { url }));
  const script = html.split(/<\/?script>/)[1] ?? "";
  new Function("window", "document", "navigator", "WebSocket", script)(
    window,
    document,
    navigator,
    WebSocket,
  );
  line.onopen();

  const settle = () => new Promise(setImmediate);
  return {
    elements,
    posted,
    sent,
    line,
    playing,
    context,
    track,
    async hear(...messages: object[]) {
      for (const message of messages) line.onmessage({ data: JSON.stringify(message) });
      await settle();
    },
    /** A block of the microphone. */
    speak: (samples: number[]) =>
      blocks.onaudioprocess({ inputBuffer: { getChannelData: () => Float32Array.from(samples) } }),
    finish: () => (window.__kiruFinish as () => void)(),
    /** Other apps lie before the page, which hears nothing of its own any more. */
    async hide() {
      document.hidden = true;
      tellSight();
      await settle();
    },
    async rest(isResting: boolean) {
      (window.__kiruRest as (isResting: boolean) => void)(isResting);
      await settle();
    },
  };
}

/** So much of the interviewer's voice, as the service sends it. */
export const voice = (seconds: number) => ({
  serverContent: {
    modelTurn: {
      parts: [
        {
          inlineData: {
            mimeType: "audio/pcm;rate=24000",
            data: base64(new Int16Array(seconds * 24_000)),
          },
        },
      ],
    },
  },
});
