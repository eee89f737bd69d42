import { romanizeTranscript } from "../../../words/romanize-transcript";
import { buildGeminiLiveHtml } from "./live-page";
import { base64, openLivePage, voice } from "./testing";

const SET_UP = { setupComplete: {} };
const TURN_END = { serverContent: { turnComplete: true } };
const said = (text: string) => ({ serverContent: { inputTranscription: { text } } });
const asked = (text: string) => ({ serverContent: { outputTranscription: { text } } });
const LONG = "I keep it short, I never use full stops, and most of my chats are plans for tonight";

test.each([
  ["auth_tokens/a/b+c", "BidiGenerateContentConstrained?access_token=auth_tokens/a/b%2Bc"],
  ["plain key", "BidiGenerateContent?key=plain%20key"],
])("the token %j connects to %s", async (ephemeralToken, end) => {
  const { line } = await openLivePage({ ephemeralToken });
  expect(line.url).toBe(
    `wss://generativelanguage.googleapis.com/ws/google.ai.generativelanguage.v1alpha.GenerativeService.${end}`,
  );
});

test("the page says first how it wants to talk", async () => {
  const { sent } = await openLivePage({ model: "live" });
  const transcription = { languageCodes: ["en-US"], mode: "VERBATIM" };
  expect(sent).toEqual([
    {
      setup: {
        model: "models/live",
        generationConfig: { responseModalities: ["AUDIO"] },
        inputAudioTranscription: transcription,
        outputAudioTranscription: transcription,
        realtimeInputConfig: {
          activityHandling: "NO_INTERRUPTION",
          automaticActivityDetection: {
            disabled: false,
            startOfSpeechSensitivity: "START_SENSITIVITY_LOW",
            endOfSpeechSensitivity: "END_SENSITIVITY_LOW",
            prefixPaddingMs: 300,
            silenceDurationMs: 800,
          },
        },
      },
    },
  ]);
  expect((await openLivePage({ model: "tuned/live" })).sent[0]).toMatchObject({
    setup: { model: "tuned/live" },
  });
});

test("values can't end the script that they stand in", async () => {
  const userFirstName = "</script><b>\u2028";
  const page = await openLivePage({ userFirstName });
  expect(buildGeminiLiveHtml({ ephemeralToken: "", model: "", userFirstName })).not.toMatch(/<b>/);
  await page.hear(SET_UP, said(LONG));
  page.finish();
  expect(page.posted.at(-1)).toMatchObject({ type: "finished", userFirstName });
});

test("the user is heard once the interviewer's first turn has been spoken, in 16 kHz", async () => {
  const page = await openLivePage();
  await page.hear(SET_UP);
  expect(page.sent[1]).toMatchObject({ realtimeInput: { text: expect.stringMatching(/^Begin/) } });
  expect(page.posted).toEqual([{ type: "live_started" }, { type: "mic_open" }]);
  page.speak([1]);
  await page.hear(voice(1), TURN_END);
  page.speak([1]);
  expect(page.sent).toHaveLength(2);

  page.context.currentTime = 0.98;
  page.speak([1, 0, 0, -2, 0, 0, 0.5, 0, 0]);
  const data = base64(Int16Array.of(32767, -32768, 16383));
  const audio = { mimeType: "audio/pcm;rate=16000", data };
  expect(page.sent.slice(2)).toEqual([{ realtimeInput: { audio } }]);

  page.elements.mute.onclick();
  page.speak([1]);
  expect(page.elements.mute.textContent).toBe("Unmute");
  page.elements.mute.onclick();
  page.elements.pause.onclick();
  page.speak([1]);
  expect(page.elements.pause.textContent).toBe("Resume");
  expect(page.sent).toHaveLength(3);
});

test("the interviewer's voice starts with 200 ms in hand and goes on without gaps", async () => {
  const page = await openLivePage();
  await page.hear(SET_UP, voice(0.1));
  expect(page.playing).toEqual([]);
  const damaged = voice(0.5);
  damaged.serverContent.modelTurn.parts[0].inlineData.data = "b2Rk";
  page.context.currentTime = 3;
  await page.hear(damaged, voice(0.125), voice(0.5));
  expect(page.playing).toEqual([
    { start: 3, seconds: 0.1 },
    { start: 3.1, seconds: 0.125 },
    { start: 3.225, seconds: 0.5 },
  ]);

  // What comes while the page is paused is lost, and the voice starts anew after it.
  page.elements.pause.onclick();
  await page.hear(voice(1));
  page.elements.pause.onclick();
  expect(page.playing).toEqual([]);
  await page.hear(voice(0.1));
  expect(page.playing).toEqual([]);
});

test("behind others the page is silent and deaf, and goes on where it stood", async () => {
  const page = await openLivePage();
  await page.hear(SET_UP, voice(1));
  await page.hide();
  expect(page.track.stop).toHaveBeenCalledTimes(1);
  await page.hear(voice(0.5));
  expect([page.context.state, page.playing.length]).toEqual(["suspended", 1]);

  // On a phone the app's words come with the return.
  await page.rest(true);
  await page.rest(false);
  expect([page.context.state, page.playing.length]).toEqual(["running", 2]);
  expect(page.posted.filter(({ type }) => type === "mic_open")).toHaveLength(2);
  await page.hear(TURN_END);
  page.context.currentTime = 2;
  page.speak([1]);
  expect(page.sent).toHaveLength(3);
});

test("an interview that begins once the user has gone waits for them", async () => {
  const page = await openLivePage();
  await page.hide();
  await page.hear(SET_UP, voice(1));
  expect(page.playing).toEqual([]);
  expect(page.posted).toEqual([{ type: "live_started" }]);
  await page.rest(false);
  expect(page.playing).toHaveLength(1);
  expect(page.posted.at(-1)).toEqual({ type: "mic_open" });
});

test("a microphone that opens when the user has gone is closed at once", async () => {
  const page = await openLivePage();
  page.line.onmessage({ data: JSON.stringify(SET_UP) });
  await page.rest(true);
  expect(page.track.stop).toHaveBeenCalledTimes(1);
  expect(page.posted).toEqual([{ type: "live_started" }]);
});

test("the transcript names who spoke, in Latin letters, and the app hears the user's turns", async () => {
  const page = await openLivePage();
  const bytes = (text: string) => Uint8Array.from(text, (letter) => letter.charCodeAt(0));
  page.line.onmessage({ data: bytes('{"setup_complete":{}}') });
  page.line.onmessage({ data: "no JSON" });
  page.line.onmessage({ data: "null" });
  await page.hear(
    { server_content: { interim_input_transcription: { text: "हाँ" } } },
    said(" हाँ, "),
    // In letters that can't be read, so the words beside the content count.
    { ...said("你好"), inputTranscription: { text: "hello" } },
    said("你好"),
    asked("And now?"),
    said(LONG),
  );
  const turns = page.posted.filter(({ type }) => type === "user_said").map(({ text }) => text);
  expect(turns).toEqual(["haan", "haan,", "haan, hello", LONG]);
  page.finish();
  expect(page.posted.at(-1)).toEqual({
    type: "finished",
    transcript: `[You] haan,\n[You] hello\n[Kiru] And now?\n[You] ${LONG}`,
    userFirstName: "there",
  });
});

test("the page puts every script into Latin letters as the app does", async () => {
  const page = await openLivePage();
  const spoken = ["ज़रा संबंध ॐ। क्\u200dष", "ভালো 𝐀é ".repeat(200), "தமிழ் പൈ", "سَلام، كيف؟ ٣"];
  const preview = (text: string) => ({ serverContent: { interimInputTranscription: { text } } });
  await page.hear(...spoken.map(preview));
  expect(page.posted.map(({ text }) => text)).toEqual(
    spoken.map((text) => romanizeTranscript(text).trim()),
  );
});

test.each([
  ["Tap finish when you like", true],
  ["Thats everything", true],
  ["a few small settings", true],
  ["Were done here", true],
  ["And your friends?", false],
])("after %j finishing is offered: %p", async (line, isOffered) => {
  const page = await openLivePage();
  await page.hear(SET_UP, asked(line));
  expect(page.elements.finish.hidden).toBe(!isOffered);
  expect(page.posted.some(({ type }) => type === "ready_to_finish")).toBe(isOffered);
});

test("whoever has said enough can finish from the end of the turn, as often as it takes", async () => {
  const page = await openLivePage();
  await page.hear(SET_UP, said(LONG));
  expect(page.elements.finish.hidden).toBe(true);
  await page.hear(TURN_END, TURN_END);
  expect(page.posted.filter(({ type }) => type === "ready_to_finish")).toHaveLength(1);
  page.elements.finish.onclick();
  page.elements.finish.onclick();
  expect(page.posted.filter(({ type }) => type === "finished")).toHaveLength(2);
  expect(page.line.readyState).toBe(3);
  expect(page.track.stop).toHaveBeenCalledTimes(1);
});

test("finishing too early ends the talk", async () => {
  const page = await openLivePage();
  await page.hear(SET_UP, said("Hi"));
  page.finish();
  const message = "speak a bit longer, then tap finish.";
  expect(page.posted.at(-1)).toEqual({ type: "error", message });
  expect(page.elements).toMatchObject({
    error: { textContent: message, hidden: false },
    status: { textContent: "session ended." },
    mute: { disabled: true },
  });
});

test.each([
  [said(LONG), "Tap Finish", `[You] ${LONG}`],
  [said("Hi"), "session ended.", ""],
  // Nobody has answered yet.
  [asked(LONG), "session ended.", ""],
])(
  "a line that breaks after %j leaves %j, and the app hears %j",
  async (words, status, transcript) => {
    const page = await openLivePage();
    await page.hear(SET_UP, words);
    page.line.onclose();
    expect(page.elements.status.textContent).toBe(status);
    expect(page.posted.at(-1)).toEqual({ type: "cut_off", transcript });
  },
);

test("errors of the service reach the app as they came", async () => {
  const page = await openLivePage();
  await page.hear({ error: { message: "Quota Exceeded" } });
  page.line.onerror();
  expect(page.posted.map(({ message }) => message)).toEqual([
    "Quota Exceeded",
    "could not reach gemini.",
  ]);
});

test("without a microphone the interviewer talks on", async () => {
  const page = await openLivePage({}, "refused");
  await page.hear(SET_UP);
  expect(page.elements.status.textContent).toMatch(/allow the mic/);
  expect(page.posted).toEqual([{ type: "live_started" }]);
});

test("a preview opens no line", async () => {
  const { line, elements } = await openLivePage({ ephemeralToken: "lab-1" });
  expect(line.url).toBe("");
  expect(elements.status.textContent).toMatch(/^preview/);
});
