import { onUnseen } from "../../../platform/on-unseen";
import { postToApp } from "../../../platform/post-to-app";
import { fieldsOf, textOf } from "../../../services/http/json-record";
import { TOO_SHORT } from "./page-message";
import { PcmQueuePlayer } from "./player";
import { decodeFrame, fieldOf, pickText, setupPayload, websocketUrl } from "./service";
import { downsampleFloat, floatTo16BitPCM, pcm16ToBase64 } from "./sound";
import { agentIsDone, appendLog, MIN_TRANSCRIPT, transcript, userSpokenLength } from "./transcript";

declare global {
  interface Window {
    __kiruUnlock: () => void;
    __kiruFinish: () => void;
    __kiruRest: (isResting: boolean) => void;
  }
}

const KICKOFF =
  "Begin the interview now. Your first spoken words must be English: a short greeting, then the first question. After they answer, continue in the language they spoke. Do not translate their words into English.";

// The interview: who may talk when, and when it can be finished. The page leads one of them.

const find = (id: string) => document.getElementById(id) as HTMLButtonElement;
const muteButton = find("mute");
const pauseButton = find("pause");
const finishButton = find("finish");

let socket: WebSocket | null = null;
let player: PcmQueuePlayer | null = null;
let microphone: { stream: MediaStream; nodes: AudioNode[] } | null = null;
let started = false;
let kickedOff = false;
let finishOffered = false;
/** The interviewer has the first word. */
let userCanTalk = false;
let paused = false;
let muted = false;
/** The app is behind others: nothing is heard, and nothing sounds. */
let resting = false;

interface Interview {
  /** Where the service is. */
  origin: string;
  token: string;
  model: string;
  firstName: string;
}

export function startInterview({ origin, token, model, firstName }: Interview): void {
  const finish = () => {
    endSession();
    if (transcript().length < MIN_TRANSCRIPT) fail(TOO_SHORT);
    else postToApp({ type: "finished", transcript: transcript(), userFirstName: firstName });
  };
  muteButton.onclick = () => {
    muted = !muted;
    muteButton.textContent = muted ? "Unmute" : "Mute";
    const voice = unlockAudio();
    if (muted) voice.resetSchedule();
  };
  pauseButton.onclick = () => {
    paused = !paused;
    pauseButton.textContent = paused ? "Resume" : "Pause";
    unlockAudio().resetSchedule();
  };
  finishButton.onclick = finish;
  document.addEventListener("touchstart", unlockAudio);
  document.addEventListener("click", unlockAudio);
  window.__kiruUnlock = unlockAudio;
  window.__kiruFinish = finish;
  window.__kiruRest = rest;
  onUnseen(() => rest(true));

  if (token.startsWith("lab-")) {
    showStatus("preview. on a phone, KIRU ZOLT talks and listens here.");
    return;
  }
  try {
    socket = new WebSocket(websocketUrl(origin, token));
  } catch (error) {
    fail((error as Error).message || "could not connect");
    return;
  }
  started = true;
  socket.binaryType = "arraybuffer";
  socket.onopen = () => send(setupPayload(model));
  socket.onmessage = (event) => hear(decodeFrame(event.data));
  socket.onerror = () => fail("could not reach gemini.");
  socket.onclose = lineClosed;
}

function showStatus(text: string) {
  find("status").textContent = text;
}

function fail(message: string) {
  find("error").textContent = message.toLowerCase();
  find("error").hidden = false;
  postToApp({ type: "error", message });
}

function send(message: object) {
  if (socket?.readyState === 1) socket.send(JSON.stringify(message));
}

function unlockAudio(): PcmQueuePlayer {
  player ??= new PcmQueuePlayer();
  player.resume();
  return player;
}

function rest(isResting: boolean) {
  if (isResting === resting) return;
  resting = isResting;
  if (!started) return;
  unlockAudio().rest(resting);
  if (resting) closeMicrophone();
  else if (kickedOff) requestMic();
}

function hear(message: unknown) {
  const error = fieldsOf(fieldsOf(message).error).message;
  if (error) fail(String(error));
  else if (fieldOf(message, "setupComplete")) kickoff();
  else handleServerContent(fieldsOf(fieldOf(message, "serverContent")), message);
}

function kickoff() {
  if (kickedOff) return;
  kickedOff = true;
  // The user may have gone before there was a page to be hidden.
  if (document.hidden) rest(true);
  unlockAudio();
  send({ realtimeInput: { text: KICKOFF } });
  muteButton.disabled = false;
  pauseButton.disabled = false;
  showStatus("live — KIRU ZOLT is talking. tap if you cannot hear.");
  postToApp({ type: "live_started" });
  if (!resting) requestMic();
}

function handleServerContent(content: Record<string, unknown>, message: unknown) {
  if (content.interrupted && userCanTalk && player && !player.audible()) player.resetSchedule();

  const preview = pickText(message, "interimInputTranscription");
  const said = pickText(message, "inputTranscription");
  const answered = pickText(message, "outputTranscription");
  if (preview) postToApp({ type: "user_said", text: preview });
  if (said) appendLog("You", said);
  if (answered) {
    appendLog("Kiru", answered);
    if (agentIsDone(answered) || agentIsDone(transcript())) offerFinish();
  }

  if (
    fieldOf(content, "turnComplete") ||
    fieldOf(content, "generationComplete") ||
    content.waitingForInput
  ) {
    userCanTalk = true;
    if (agentIsDone(transcript()) || userSpokenLength() >= MIN_TRANSCRIPT) offerFinish();
  }

  const { parts } = fieldsOf(fieldOf(content, "modelTurn"));
  if (Array.isArray(parts) && parts.length > 0) {
    const voice = unlockAudio();
    for (const part of parts) play(voice, fieldOf(part, "inlineData"));
  }
}

function play(voice: PcmQueuePlayer, sound: unknown) {
  const data = textOf(fieldOf(sound, "data"));
  const mimeType = textOf(fieldOf(sound, "mimeType"));
  if (data && mimeType.includes("pcm") && !paused && !muted) voice.enqueue(data, mimeType);
}

function requestMic() {
  const { mediaDevices } = navigator;
  if (!mediaDevices?.getUserMedia) {
    showStatus("KIRU ZOLT can talk. mic needs a phone — or type instead.");
    return;
  }
  mediaDevices
    .getUserMedia({ audio: { channelCount: 1, echoCancellation: true, noiseSuppression: true } })
    .then(openMicrophone)
    .catch(() => {
      if (started) showStatus("KIRU ZOLT can talk. allow the mic to answer out loud.");
    });
}

function openMicrophone(stream: MediaStream) {
  // One that was asked for before a rest can come after it.
  closeMicrophone();
  microphone = { stream, nodes: [] };
  // The user may have finished before they allowed it, or have gone.
  if (!started || resting) return closeMicrophone();
  const context = unlockAudio().open();
  const source = context.createMediaStreamSource(stream);
  const blocks = context.createScriptProcessor(4096, 1, 1);
  // Blocks come only while they lead to the speaker, where nobody is to hear them.
  const silence = context.createGain();
  silence.gain.value = 0;
  source.connect(blocks);
  blocks.connect(silence);
  silence.connect(context.destination);
  blocks.onaudioprocess = (event) =>
    sendBlock(event.inputBuffer.getChannelData(0), context.sampleRate);
  microphone.nodes = [blocks, source, silence];
  postToApp({ type: "mic_open" });
}

function closeMicrophone() {
  if (!microphone) return;
  for (const node of microphone.nodes) node.disconnect();
  for (const track of microphone.stream.getTracks()) track.stop();
  microphone = null;
}

function sendBlock(samples: Float32Array, rate: number) {
  if (paused || muted || !userCanTalk || player?.audible()) return;
  const data = pcm16ToBase64(floatTo16BitPCM(downsampleFloat(samples, rate, 16000)));
  send({ realtimeInput: { audio: { mimeType: "audio/pcm;rate=16000", data } } });
}

function offerFinish() {
  showStatus("Tap Finish");
  if (finishOffered) return;
  finishOffered = true;
  finishButton.hidden = false;
  finishButton.disabled = false;
  postToApp({ type: "ready_to_finish", transcript: transcript() });
}

function endSession() {
  started = false;
  if (socket) {
    // What is still on its way would sound after the end, and hanging up can count as an error.
    socket.onmessage = null;
    socket.onerror = null;
    socket.close();
  }
  socket = null;
  closeMicrophone();
  player?.close();
  player = null;
  muteButton.disabled = true;
  pauseButton.disabled = true;
  showStatus("session ended.");
}

function lineClosed() {
  if (!started) return;
  endSession();
  const isEnough = transcript().length >= MIN_TRANSCRIPT || agentIsDone(transcript());
  // The interviewer's own words alone tell nothing of the user.
  const canFinish = isEnough && userSpokenLength() > 0;
  if (canFinish) offerFinish();
  postToApp({ type: "cut_off", transcript: canFinish ? transcript() : "" });
}
