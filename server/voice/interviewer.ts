/*
 * Plays the service at the other end of a spoken interview. Opening a line uses up its token;
 * after that each incoming JSON frame is answered by what it holds. A text makes it speak the
 * current question, as transcripts and pieces of audio, while loud blocks of audio add up to an
 * answer whose words are fixed beforehand. A complete answer moves the talk to its next question,
 * and after the last one comes the farewell. The manners decide how frames are written and which
 * trouble is played.
 */
import type { Account } from "../accounts";
import { SECOND } from "../clock";
import type { InterviewManners, Line } from "../controls.types";
import { type Fields, isRecord, textOf } from "../http";
import { stateOf, type World } from "../world";
import { SPEECH_RATE, speak } from "./speech";
import { FAREWELL, talkWith } from "./talk.seeds";
import { redeemVoiceToken } from "./tokens";

/** Tokens that the app's server gives out are good for this method, under this name. */
const METHOD =
  "/ws/google.ai.generativelanguage.v1alpha.GenerativeService.BidiGenerateContentConstrained";
const TOKEN_NAME = "access_token";

const REFUSED = 1008;
const BROKEN = 1011;

export const interviewMannersOf = stateOf(
  (): InterviewManners => ({ trouble: "", snakeCase: false, binaryFrames: false }),
);

/** Leads an interview over a line, as the service of the real interviewer does. */
export function takeInterview(world: World, address: URL, line: Line): (frame: string) => void {
  // A copy, so that manners changed during a call count only for lines opened later.
  const manners = { ...interviewMannersOf(world) };
  const { trouble } = manners;
  const send = (message: Fields) => line.send(frameOf(message, manners));

  // Redeeming comes before the other checks, so a token is spent even when the path is wrong or
  // the manners refuse it.
  const account = redeemVoiceToken(world, address.searchParams.get(TOKEN_NAME) ?? "");
  if (!account || address.pathname !== METHOD || trouble === "refuses tokens") {
    line.close(REFUSED, "The token is not valid.");
    return () => {};
  }

  const talk = createTalk(world, account, (content) => send({ serverContent: content }));
  return (frame) => {
    const { setup, realtimeInput } = JSON.parse(frame);
    // These three troubles come before the setup is looked at, so a line that has one never gets
    // as far as `setupComplete`.
    if (trouble === "never answers") return;
    if (trouble === "hangs up") return line.close(BROKEN, "");
    if (trouble === "reports an error") {
      return send({ error: { message: "The interviewer is busy. Try again in a minute." } });
    }
    if (isRecord(setup)) return send({ setupComplete: {} });
    // Asking doesn't move the turn on, so a second text repeats the question. The speech goes on
    // while later frames are handled.
    if (realtimeInput?.text) return void talk.ask();
    // True only for the block that completes an answer, so "hangs up later" strikes after the
    // first whole answer. A frame without audio gives no samples and counts as quiet.
    if (!talk.hear(samplesOf(realtimeInput?.audio))) return;
    if (trouble === "hangs up later") return line.close(BROKEN, "");
    void talk.ask();
  };
}

/**
 * Renames keys only: a quoted word must be followed by a colon, so "setupComplete": becomes
 * "setup_complete": while values keep their capitals.
 */
function frameOf(message: Fields, { snakeCase, binaryFrames }: InterviewManners) {
  const json = JSON.stringify(message);
  const text = snakeCase
    ? json.replace(/"\w+":/g, (name) =>
        name.replace(/[A-Z]/g, (letter) => `_${letter}`).toLowerCase(),
      )
    : json;
  return binaryFrames ? new TextEncoder().encode(text) : text;
}

/**
 * Two bytes make a sample, low byte first. The length rounds down, so an odd byte at the end is
 * dropped.
 */
function samplesOf(audio: unknown): Int16Array {
  const bytes = Buffer.from(isRecord(audio) ? textOf(audio.data) : "", "base64");
  return Int16Array.from({ length: bytes.length / 2 }, (_, at) => bytes.readInt16LE(at * 2));
}

/** Louder than a quiet room. */
const isVoice = (samples: Int16Array) => samples.some((sample) => Math.abs(sample) > 600);

function createTalk(world: World, account: Account, tell: (content: Fields) => void) {
  const turns = talkWith(nameOf(account));
  /** How many blocks with a voice make an answer. */
  const answerLength = 2 + Math.round(14 * world.pace);
  let turn = 0;
  let heard = 0;

  return {
    async ask() {
      const text = turns[turn]?.asks ?? FAREWELL;
      // Each sentence keeps its stop and the space before it, so the transcripts join up to the
      // whole text. Words after the last stop would be left out, so a question has to end with
      // one.
      for (const sentence of text.match(/[^.!?]+[.!?]+/g) ?? []) {
        // A syllable lasts 0.15 seconds at pace 1 and 0.02 at pace 0, which keeps the audio of
        // tests small.
        const speech = speak(sentence, 0.02 + 0.13 * world.pace);
        tell({ outputTranscription: { text: sentence } });
        tell({ modelTurn: { parts: partsOf(speech) } });
        // Speech is made faster than it is spoken.
        await world.pause((speech.length / SPEECH_RATE / 3) * SECOND);
      }
      tell({ turnComplete: true });
    },

    /** Whether that was the end of an answer. */
    hear(samples: Int16Array): boolean {
      const answer = turns[turn]?.answer;
      // Quiet neither counts nor resets the count, so a pause within an answer does no harm. After
      // the last turn there is no answer, so sound can't set off the farewell again.
      if (!answer || !isVoice(samples)) return false;
      heard += 1;
      if (heard < answerLength) {
        const words = answer.split(" ");
        // Rounded up, so the first block already shows a word. At pace 1, block 4 of 16 shows
        // ceil(13 * 4 / 16) = 4 of 13 words.
        const known = Math.ceil((words.length * heard) / answerLength);
        tell({ interimInputTranscription: { text: words.slice(0, known).join(" ") } });
        return false;
      }
      tell({ inputTranscription: { text: answer } });
      heard = 0;
      turn += 1;
      return true;
    },
  };
}

/** As the user would say it: the first name, or what the address makes of it. */
function nameOf({ display_name, email }: Account): string {
  const name = display_name.split(" ")[0] || email.split("@")[0] || "";
  return name.charAt(0).toUpperCase() + name.slice(1);
}

function partsOf(speech: Int16Array): Fields[] {
  const parts = [];
  for (let at = 0; at < speech.length; at += SPEECH_RATE / 4) {
    // `slice` copies, so the buffer of a piece holds that quarter of a second alone; a view made
    // by `subarray` would bring the whole speech along.
    const piece = speech.slice(at, at + SPEECH_RATE / 4);
    const data = Buffer.from(piece.buffer).toString("base64");
    parts.push({ inlineData: { mimeType: `audio/pcm;rate=${SPEECH_RATE}`, data } });
  }
  return parts;
}
