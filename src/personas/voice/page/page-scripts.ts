// Written by `npm run pages` from the modules beside it: change those.

export const INTERVIEW_SCRIPT = `
function _extends() { return _extends = Object.assign ? Object.assign.bind() : function (n) { for (var e = 1; e < arguments.length; e++) { var t = arguments[e]; for (var r in t) ({}).hasOwnProperty.call(t, r) && (n[r] = t[r]); } return n; }, _extends.apply(null, arguments); }
function onUnseen(rest) {
  document.addEventListener("visibilitychange", () => {
    if (document.hidden) rest();
  });
}
function postToApp(message) {
  var _window$ReactNativeWe;
  (_window$ReactNativeWe = window.ReactNativeWebView) == null || _window$ReactNativeWe.postMessage(JSON.stringify(message));
}
function fieldsOf(value) {
  return typeof value === "object" && value !== null && !Array.isArray(value) ? _extends({}, value) : {};
}
var textOf = value => typeof value === "string" ? value : "";
var TOO_SHORT = "speak a bit longer, then tap finish.";
function downsampleFloat(samples, fromRate, toRate) {
  if (fromRate === toRate) return samples;
  const ratio = fromRate / toRate;
  const last = samples.length - 1;
  const length = Math.max(1, Math.floor(samples.length / ratio));
  return Float32Array.from({
    length
  }, (_, at) => {
    const before = Math.min(Math.floor(at * ratio), last);
    const after = Math.min(before + 1, last);
    return samples[before] + (samples[after] - samples[before]) * (at * ratio % 1);
  });
}
function floatTo16BitPCM(samples) {
  return Int16Array.from(samples, sample => {
    const clamped = Math.max(-1, Math.min(1, sample));
    return clamped * (clamped < 0 ? 32768 : 32767);
  });
}
function pcm16ToBase64(samples) {
  const bytes = new DataView(new ArrayBuffer(samples.length * 2));
  samples.forEach((sample, at) => {
    bytes.setInt16(at * 2, sample, true);
  });
  return btoa(String.fromCharCode(...new Uint8Array(bytes.buffer)));
}
function base64ToFloat(data) {
  let bytes = "";
  try {
    bytes = atob(data);
  } catch (_unused) {}
  if (bytes.length % 2) return new Float32Array(0);
  return Float32Array.from({
    length: bytes.length / 2
  }, (_, at) => {
    const sample = bytes.charCodeAt(at * 2) + (bytes.charCodeAt(at * 2 + 1) << 8);
    return (sample < 32768 ? sample : sample - 65536) / 32768;
  });
}
function parsePcmRate(mimeType) {
  const rate = /rate=(\\d+)/i.exec(mimeType);
  return rate ? Number(rate[1]) : 24e3;
}
var SECONDS_IN_HAND = .2;
var PcmQueuePlayer = class PcmQueuePlayer {
  constructor() {
    this.context = null;
    this.waiting = [];
    this.scheduled = [];
    this.queued = 0;
    this.primed = false;
    this.nextStart = 0;
    this.epoch = 0;
    this.isResting = false;
  }
  open() {
    if (!this.context) {
      this.context = new (window.AudioContext || window.webkitAudioContext)();
      this.context.onstatechange = () => this.pump();
    }
    return this.context;
  }
  resume() {
    const context = this.open();
    return Promise.resolve(this.isResting ? context.suspend() : context.resume()).catch(() => {});
  }
  rest(isResting) {
    this.isResting = isResting;
    this.resume();
  }
  enqueue(data, mimeType) {
    const context = this.open();
    const heard = base64ToFloat(data);
    if (heard.length === 0) return;
    const samples = downsampleFloat(heard, parsePcmRate(mimeType), context.sampleRate);
    this.waiting.push(samples);
    this.queued += samples.length;
    if (context.state === "running") this.pump();else this.resume().then(() => this.pump());
  }
  pump() {
    const {
      context
    } = this;
    if ((context == null ? void 0 : context.state) !== "running") return;
    if (!this.primed && this.queued < Math.floor(SECONDS_IN_HAND * context.sampleRate)) return;
    this.primed = true;
    this.nextStart = Math.max(this.nextStart, context.currentTime);
    for (const samples of this.waiting.splice(0)) this.schedule(context, samples);
  }
  schedule(context, samples) {
    const buffer = context.createBuffer(1, samples.length, context.sampleRate);
    buffer.getChannelData(0).set(samples);
    const source = context.createBufferSource();
    source.buffer = buffer;
    source.connect(context.destination);
    source.start(this.nextStart);
    this.nextStart += buffer.duration;
    this.scheduled.push(source);
    const {
      epoch
    } = this;
    source.onended = () => {
      if (epoch !== this.epoch) return;
      this.queued = Math.max(0, this.queued - samples.length);
      this.scheduled.splice(this.scheduled.indexOf(source), 1);
    };
  }
  audible() {
    return !!this.context && this.primed && this.nextStart > this.context.currentTime + .03;
  }
  resetSchedule() {
    this.epoch += 1;
    this.waiting = [];
    this.queued = 0;
    this.primed = false;
    this.nextStart = 0;
    for (const source of this.scheduled.splice(0)) try {
      source.stop();
    } catch (_unused2) {}
  }
  close() {
    this.resetSchedule();
    if (this.context) Promise.resolve(this.context.close()).catch(() => {});
    this.context = null;
  }
};
function latinFrom(first, latin) {
  const letters = {};
  latin.split(" ").forEach((text, place) => {
    if (text !== "-") letters[first + place] = text;
  });
  return letters;
}
var DANDA = 2404;
var DOUBLE_DANDA = 2405;
var DIGITS = "0 1 2 3 4 5 6 7 8 9";
var {
  vowels,
  consonants,
  dotted,
  vowelSigns,
  alone
} = {
  vowels: latinFrom(2309, "a aa i i u u ri - e e e ai o o o au"),
  consonants: _extends(_extends(_extends({}, latinFrom(2325, "k kh g gh ng ch chh j jh ny t th d dh n t th d dh n n")), latinFrom(2346, "p ph b bh m y r r l l l v sh sh s h")), latinFrom(2392, "q kh gh z r rh f y")),
  dotted: _extends(_extends(_extends(_extends({}, latinFrom(2325, "q kh gh")), latinFrom(2332, "z")), latinFrom(2337, "r rh")), latinFrom(2347, "f")),
  vowelSigns: _extends(_extends({}, latinFrom(2366, "a i i u u ri ri e e e ai o o o au")), latinFrom(2402, "l l")),
  alone: _extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends(_extends({}, latinFrom(2384, "om")), {}, {
    [DANDA]: ". ",
    [DOUBLE_DANDA]: ". "
  }, latinFrom(2406, DIGITS)), latinFrom(1548, ",")), latinFrom(1563, ";")), latinFrom(1567, "?")), latinFrom(1570, "a a o e y a b h t s j h kh d z r z s sh s z t z a gh")), latinFrom(1601, "f q k l m n - o a y")), latinFrom(1632, DIGITS)), latinFrom(1648, "a")), latinFrom(1657, "t")), latinFrom(1662, "p")), latinFrom(1670, "ch")), latinFrom(1672, "d")), latinFrom(1681, "r")), latinFrom(1688, "zh")), latinFrom(1705, "k")), latinFrom(1711, "g")), latinFrom(1722, "n")), latinFrom(1726, "h")), latinFrom(1728, "h h h h")), latinFrom(1740, "i")), latinFrom(1746, "e e . e")), latinFrom(1776, DIGITS))
};
var CANDRABINDU = 2305;
var ANUSVARA = 2306;
var VISARGA = 2307;
var NUKTA = 2364;
var LONG_A = 2366;
var VIRAMA = 2381;
function plainLetters(text) {
  if (!text.normalize) return text;
  return text.replace(/[\\s\\S]{1,500}(?!\\S)|[\\s\\S]{1,500}(?![\\udc00-\\udfff])/g, piece => piece.normalize("NFKD").replace(/[\\u0900-\\u0d7f]+/g, letters => letters.normalize("NFC")));
}
function romanizeTranscript(text) {
  const source = plainLetters(text || "");
  const output = [];
  let word = [];
  let consonantAt = -1;
  function letterAt(at) {
    const code = source.charCodeAt(at);
    return code >= 2304 && code < 3456 ? 2304 + code % 128 : 0;
  }
  function nasalBefore(at) {
    if (consonantAt < at) {
      consonantAt = at;
      while (letterAt(consonantAt) && !consonants[letterAt(consonantAt)]) consonantAt += 1;
    }
    return /^([pb]h?|m|f)$/.test(consonants[letterAt(consonantAt)]) ? "m" : "n";
  }
  function takeTail(start, syllable) {
    for (let at = start;; at += 1) {
      const sign = letterAt(at);
      if (sign === VISARGA) syllable.tail += "h";else if (sign === CANDRABINDU || sign === ANUSVARA) {
        if (syllable.longA) syllable.vowel = "aa";
        syllable.tail += nasalBefore(at + 1);
      } else return at;
    }
  }
  function takeVowel(at) {
    const syllable = {
      base: "",
      vowel: vowels[letterAt(at)],
      tail: "",
      inherent: false,
      explicit: true,
      longA: false
    };
    word.push(syllable);
    return takeTail(at + 1, syllable);
  }
  function takeConsonant(start) {
    const letter = letterAt(start);
    const syllable = {
      base: consonants[letter],
      vowel: "a",
      tail: "",
      inherent: true,
      explicit: false,
      longA: false
    };
    word.push(syllable);
    let at = start + 1;
    if (letterAt(at) === NUKTA) {
      syllable.base = dotted[letter] || syllable.base;
      at += 1;
    }
    const sign = letterAt(at);
    if (sign === VIRAMA || vowelSigns[sign]) {
      syllable.vowel = vowelSigns[sign] || "";
      syllable.inherent = false;
      syllable.explicit = sign !== VIRAMA;
      syllable.longA = sign === LONG_A;
      at += 1;
    }
    return takeTail(at, syllable);
  }
  function endWord() {
    word.forEach((syllable, place) => {
      const next = word[place + 1];
      const silent = syllable.inherent && !syllable.tail && (!next || next.explicit);
      output.push(syllable.base, silent ? "" : syllable.vowel, syllable.tail);
    });
    word = [];
  }
  function takeOther(at) {
    const letter = letterAt(at);
    const character = source.charAt(at);
    const latin = alone[letter || source.charCodeAt(at)];
    if (latin || !(letter || /[\\u064b-\\u065f\\u200b-\\u200d\\ufeff]/.test(character))) {
      endWord();
      output.push(latin || character);
    }
    return at + 1;
  }
  for (let at = 0; at < source.length;) if (vowels[letterAt(at)]) at = takeVowel(at);else if (consonants[letterAt(at)]) at = takeConsonant(at);else at = takeOther(at);
  endWord();
  return output.join("").replace(/[\\u0080-\\uffff]+/g, "");
}
function websocketUrl(origin, token) {
  const method = token.startsWith("auth_tokens/") ? "BidiGenerateContentConstrained?access_token=" : "BidiGenerateContent?key=";
  const service = "/ws/google.ai.generativelanguage.v1alpha.GenerativeService.";
  const key = encodeURIComponent(token).replace(/%2F/gi, "/");
  return origin.replace(/^http/, "ws") + service + method + key;
}
function setupPayload(model) {
  const transcription = {
    languageCodes: ["en-US"],
    mode: "VERBATIM"
  };
  return {
    setup: {
      model: model.includes("/") ? model : \`models/\${model}\`,
      generationConfig: {
        responseModalities: ["AUDIO"]
      },
      inputAudioTranscription: transcription,
      outputAudioTranscription: transcription,
      realtimeInputConfig: {
        activityHandling: "NO_INTERRUPTION",
        automaticActivityDetection: {
          disabled: false,
          startOfSpeechSensitivity: "START_SENSITIVITY_LOW",
          endOfSpeechSensitivity: "END_SENSITIVITY_LOW",
          prefixPaddingMs: 300,
          silenceDurationMs: 800
        }
      }
    }
  };
}
function decodeFrame(data) {
  try {
    return JSON.parse(typeof data === "string" ? data : new TextDecoder().decode(data));
  } catch (_unused3) {
    return null;
  }
}
function fieldOf(record, name) {
  const fields = fieldsOf(record);
  return fields[name] || fields[name.replace(/[A-Z]/g, letter => \`_\${letter.toLowerCase()}\`)];
}
function pickText(message, name) {
  const textIn = place => romanizeTranscript(textOf(fieldsOf(fieldOf(place, name)).text).trim()).trim();
  return textIn(fieldOf(message, "serverContent")) || textIn(message);
}
var DONE = new RegExp(["tap finish", "that'?s (all|everything|enough)", "we'?re (done|all set)", "all set", "i have (enough|what i need)", "you can finish", "that covers"].join("|"), "i");
var lines = [];
var userTurn = "";
var transcript = () => lines.join("\\n").trim();
var agentIsDone = text => DONE.test(text);
var userSpokenLength = () => lines.reduce((sum, line) => sum + (line.startsWith("[You]") ? line.length : 0), 0);
function appendLog(speaker, text) {
  lines.push(\`[\${speaker}] \${text}\`);
  if (speaker !== "You") {
    userTurn = "";
    return;
  }
  userTurn = userTurn ? \`\${userTurn} \${text}\` : text;
  postToApp({
    type: "user_said",
    text: userTurn
  });
}
var KICKOFF = "Begin the interview now. Your first spoken words must be English: a short greeting, then the first question. After they answer, continue in the language they spoke. Do not translate their words into English.";
var find = id => document.getElementById(id);
var muteButton = find("mute");
var pauseButton = find("pause");
var finishButton = find("finish");
var socket = null;
var player = null;
var microphone = null;
var started = false;
var kickedOff = false;
var finishOffered = false;
var userCanTalk = false;
var paused = false;
var muted = false;
var resting = false;
function startInterview({
  origin,
  token,
  model,
  firstName
}) {
  const finish = () => {
    endSession();
    if (transcript().length < 80) fail(TOO_SHORT);else postToApp({
      type: "finished",
      transcript: transcript(),
      userFirstName: firstName
    });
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
    fail(error.message || "could not connect");
    return;
  }
  started = true;
  socket.binaryType = "arraybuffer";
  socket.onopen = () => send(setupPayload(model));
  socket.onmessage = event => hear(decodeFrame(event.data));
  socket.onerror = () => fail("could not reach gemini.");
  socket.onclose = lineClosed;
}
function showStatus(text) {
  find("status").textContent = text;
}
function fail(message) {
  find("error").textContent = message.toLowerCase();
  find("error").hidden = false;
  postToApp({
    type: "error",
    message
  });
}
function send(message) {
  if ((socket == null ? void 0 : socket.readyState) === 1) socket.send(JSON.stringify(message));
}
function unlockAudio() {
  player != null ? player : player = new PcmQueuePlayer();
  player.resume();
  return player;
}
function rest(isResting) {
  if (isResting === resting) return;
  resting = isResting;
  if (!started) return;
  unlockAudio().rest(resting);
  if (resting) closeMicrophone();else if (kickedOff) requestMic();
}
function hear(message) {
  const error = fieldsOf(fieldsOf(message).error).message;
  if (error) fail(String(error));else if (fieldOf(message, "setupComplete")) kickoff();else handleServerContent(fieldsOf(fieldOf(message, "serverContent")), message);
}
function kickoff() {
  if (kickedOff) return;
  kickedOff = true;
  if (document.hidden) rest(true);
  unlockAudio();
  send({
    realtimeInput: {
      text: KICKOFF
    }
  });
  muteButton.disabled = false;
  pauseButton.disabled = false;
  showStatus("live \\u2014 KIRU ZOLT is talking. tap if you cannot hear.");
  postToApp({
    type: "live_started"
  });
  if (!resting) requestMic();
}
function handleServerContent(content, message) {
  if (content.interrupted && userCanTalk && player && !player.audible()) player.resetSchedule();
  const preview = pickText(message, "interimInputTranscription");
  const said = pickText(message, "inputTranscription");
  const answered = pickText(message, "outputTranscription");
  if (preview) postToApp({
    type: "user_said",
    text: preview
  });
  if (said) appendLog("You", said);
  if (answered) {
    appendLog("Kiru", answered);
    if (agentIsDone(answered) || agentIsDone(transcript())) offerFinish();
  }
  if (fieldOf(content, "turnComplete") || fieldOf(content, "generationComplete") || content.waitingForInput) {
    userCanTalk = true;
    if (agentIsDone(transcript()) || userSpokenLength() >= 80) offerFinish();
  }
  const {
    parts
  } = fieldsOf(fieldOf(content, "modelTurn"));
  if (Array.isArray(parts) && parts.length > 0) {
    const voice = unlockAudio();
    for (const part of parts) play(voice, fieldOf(part, "inlineData"));
  }
}
function play(voice, sound) {
  const data = textOf(fieldOf(sound, "data"));
  const mimeType = textOf(fieldOf(sound, "mimeType"));
  if (data && mimeType.includes("pcm") && !paused && !muted) voice.enqueue(data, mimeType);
}
function requestMic() {
  const {
    mediaDevices
  } = navigator;
  if (!(mediaDevices != null && mediaDevices.getUserMedia)) {
    showStatus("KIRU ZOLT can talk. mic needs a phone \\u2014 or type instead.");
    return;
  }
  mediaDevices.getUserMedia({
    audio: {
      channelCount: 1,
      echoCancellation: true,
      noiseSuppression: true
    }
  }).then(openMicrophone).catch(() => {
    if (started) showStatus("KIRU ZOLT can talk. allow the mic to answer out loud.");
  });
}
function openMicrophone(stream) {
  closeMicrophone();
  microphone = {
    stream,
    nodes: []
  };
  if (!started || resting) return closeMicrophone();
  const context = unlockAudio().open();
  const source = context.createMediaStreamSource(stream);
  const blocks = context.createScriptProcessor(4096, 1, 1);
  const silence = context.createGain();
  silence.gain.value = 0;
  source.connect(blocks);
  blocks.connect(silence);
  silence.connect(context.destination);
  blocks.onaudioprocess = event => sendBlock(event.inputBuffer.getChannelData(0), context.sampleRate);
  microphone.nodes = [blocks, source, silence];
  postToApp({
    type: "mic_open"
  });
}
function closeMicrophone() {
  if (!microphone) return;
  for (const node of microphone.nodes) node.disconnect();
  for (const track of microphone.stream.getTracks()) track.stop();
  microphone = null;
}
function sendBlock(samples, rate) {
  if (paused || muted || !userCanTalk || player != null && player.audible()) return;
  send({
    realtimeInput: {
      audio: {
        mimeType: "audio/pcm;rate=16000",
        data: pcm16ToBase64(floatTo16BitPCM(downsampleFloat(samples, rate, 16e3)))
      }
    }
  });
}
function offerFinish() {
  showStatus("Tap Finish");
  if (finishOffered) return;
  finishOffered = true;
  finishButton.hidden = false;
  finishButton.disabled = false;
  postToApp({
    type: "ready_to_finish",
    transcript: transcript()
  });
}
function endSession() {
  started = false;
  if (socket) {
    socket.onmessage = null;
    socket.onerror = null;
    socket.close();
  }
  socket = null;
  closeMicrophone();
  player == null || player.close();
  player = null;
  muteButton.disabled = true;
  pauseButton.disabled = true;
  showStatus("session ended.");
}
function lineClosed() {
  if (!started) return;
  endSession();
  const canFinish = (transcript().length >= 80 || agentIsDone(transcript())) && userSpokenLength() > 0;
  if (canFinish) offerFinish();
  postToApp({
    type: "cut_off",
    transcript: canFinish ? transcript() : ""
  });
}
`;
