/*
 * Plays a phone against a server that is called directly: it signs in, fetches a token through the
 * API, opens a line with it and talks in JSON frames. `call` sets all this up anew for each case
 * and records what the server sends and the codes it closes with. The tests then compare those
 * records, so frames count in the order they were sent.
 */
import { createServer } from "../app";
import type { InterviewManners } from "../controls.types";
import { callerOf } from "../testing";

const SERVICE = "/ws/google.ai.generativelanguage.v1alpha.GenerativeService.";
const SETUP = { setup: { model: "models/live-interviewer" } };
const KICKOFF = { realtimeInput: { text: "Begin the interview now." } };

/** A block of a microphone, with somebody's voice or the quiet of a room. */
const block = (loudness: number) => {
  // The samples take the byte order of the machine, while the server reads them as little-endian.
  const data = Buffer.from(Int16Array.from({ length: 1365 }, () => loudness).buffer);
  return { realtimeInput: { audio: { data: data.toString("base64") } } };
};

async function call(manners: Partial<InterviewManners> = {}) {
  const server = createServer();
  // Set before a line opens, because an open line keeps the manners it began with.
  server.controls.changeInterviews(manners);
  const phone = callerOf(server, server.controls.signIn("leo@kiru.example"));
  const grant = await phone("POST", "/api/v1/persona/voice/ephemeral", { provider: "gemini" });
  const token = grant.body.ephemeral_token;

  const frames: (string | Uint8Array)[] = [];
  const closings: number[] = [];
  const open = (method = "BidiGenerateContentConstrained", name = "access_token") => {
    const address = new URL(`ws://kiru.example${SERVICE}${method}?${name}=${token}`);
    const hear = server.connect(address, {
      send: (frame) => frames.push(frame),
      close: (code) => closings.push(code),
    });
    return async (...messages: object[]) => {
      for (const message of messages) hear(JSON.stringify(message));
      // `ask` awaits a pause after each sentence. An immediate runs after all waiting promise
      // callbacks, so at pace 0 the whole turn is recorded by then.
      await new Promise(setImmediate);
    };
  };
  const texts = () => frames.map((frame) => Buffer.from(frame).toString());
  return { server, open, frames, texts, closings };
}

test("the interviewer asks, hears nobody in a quiet room, and ends with a farewell", async () => {
  const { open, texts } = await call();
  const say = open();
  await say(SETUP, KICKOFF);
  expect(texts()[0]).toBe('{"setupComplete":{}}');
  expect(texts().at(-1)).toBe('{"serverContent":{"turnComplete":true}}');
  expect(texts().join()).toMatch(/"mimeType":"audio\/pcm;rate=24000"/);

  const asked = texts().length;
  // A loudness of 20 is under the 600 that counts as a voice, so no frame may be added.
  await say(block(20), block(20), block(20));
  expect(texts()).toHaveLength(asked);

  // At pace 0 two loud blocks make an answer. The first shows ceil(5 * 1 / 2) = 3 of the five
  // words, the second all of them, and then the next question follows. Three answers use up the
  // questions, which leaves the farewell.
  for (let answer = 0; answer < 3; answer++) await say(block(4000), block(4000));
  const words = texts().join("\n");
  expect(words).toMatch(/"interimInputTranscription":{"text":"Hi, just call"}/);
  expect(words).toMatch(/"inputTranscription":{"text":"Hi, just call me Leo."}/);
  expect(words).toMatch(/Tap finish/);
});

test("a token opens one line, of the method that it is for, and not for long", async () => {
  const first = await call();
  first.open();
  expect(first.closings).toEqual([]);
  // The first opening used the token up.
  first.open();
  expect(first.closings).toEqual([1008]);

  const other = await call();
  other.open("BidiGenerateContent", "key");
  expect(other.closings).toEqual([1008]);

  const late = await call();
  late.server.controls.advanceTime(10 * 60_000);
  late.open();
  expect(late.closings).toEqual([1008]);
});

// Each row gives the manners, the closing codes and a pattern for each frame. Only the setup is
// sent, so no question mixes with the frames.
test.each([
  [{ trouble: "refuses tokens" }, [1008], []],
  [{ trouble: "never answers" }, [], []],
  [{ trouble: "hangs up" }, [1011], []],
  [{ trouble: "reports an error" }, [], [/"error":{"message"/]],
  [{ snakeCase: true }, [], [/"setup_complete"/]],
] as const)("an interview can go like %j", async (manners, closings, frames) => {
  const line = await call(manners);
  await line.open()(SETUP);
  expect(line.closings).toEqual(closings);
  expect(line.texts()).toEqual(frames.map((frame) => expect.stringMatching(frame)));
});
