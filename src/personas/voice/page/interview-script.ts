/** What the page reports when it is finished too early. The line is closed by then, for good. */
export const TOO_SHORT = "speak a bit longer, then tap finish.";

/** The interview: who may talk when, and when it can be finished. */
export const INTERVIEW_SCRIPT = `
  const KICKOFF =
    "Begin the interview now. Your first spoken words must be English: a short greeting, then the first question. After they answer, continue in the language they spoke. Do not translate their words into English.";
  const TOO_SHORT = ${JSON.stringify(TOO_SHORT)};

  const find = (id) => document.getElementById(id);
  const muteButton = find("mute");
  const pauseButton = find("pause");
  const finishButton = find("finish");

  let socket = null;
  let player = null;
  let microphone = null;
  let started = false;
  let kickedOff = false;
  let finishOffered = false;
  // The interviewer has the first word.
  let userCanTalk = false;
  let paused = false;
  let muted = false;

  function post(message) {
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(JSON.stringify(message));
  }

  function showStatus(text) {
    find("status").textContent = text;
  }

  function fail(message) {
    find("error").textContent = message.toLowerCase();
    find("error").hidden = false;
    post({ type: "error", message: message });
  }

  function send(message) {
    if (socket && socket.readyState === 1) socket.send(JSON.stringify(message));
  }

  function unlockAudio() {
    player = player || new PcmQueuePlayer();
    return player.resume();
  }

  function start() {
    if (TOKEN.startsWith("lab-")) {
      showStatus("preview. on a phone, KIRU ZOLT talks and listens here.");
      return;
    }
    try {
      socket = new WebSocket(websocketUrl());
    } catch (error) {
      fail((error && error.message) || "could not connect");
      return;
    }
    started = true;
    socket.binaryType = "arraybuffer";
    socket.onopen = () => send(setupPayload());
    socket.onmessage = (event) => hear(decodeFrame(event.data));
    socket.onerror = () => fail("could not reach gemini.");
    socket.onclose = lineClosed;
  }

  function hear(message) {
    if (!message) return;
    if (message.error && message.error.message) fail(String(message.error.message));
    else if (fieldOf(message, "setupComplete")) kickoff();
    else handleServerContent(fieldOf(message, "serverContent") || {}, message);
  }

  function kickoff() {
    if (kickedOff) return;
    kickedOff = true;
    unlockAudio();
    send({ realtimeInput: { text: KICKOFF } });
    muteButton.disabled = pauseButton.disabled = false;
    showStatus("live — KIRU ZOLT is talking. tap if you cannot hear.");
    post({ type: "live_started" });
    requestMic();
  }

  function handleServerContent(content, message) {
    if (content.interrupted && userCanTalk && player && !player.audible()) player.resetSchedule();

    const preview = pickText(message, "interimInputTranscription");
    const said = pickText(message, "inputTranscription");
    const answered = pickText(message, "outputTranscription");
    if (preview) post({ type: "user_said", text: preview });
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

    const parts = (fieldOf(content, "modelTurn") || {}).parts;
    if (Array.isArray(parts) && parts.length > 0) {
      unlockAudio();
      parts.forEach((part) => play(fieldOf(part, "inlineData")));
    }
  }

  function play(sound) {
    const mimeType = String(fieldOf(sound, "mimeType") || "");
    if (!sound || !sound.data || !mimeType.includes("pcm") || paused || muted) return;
    player.enqueue(sound.data, mimeType);
  }

  function requestMic() {
    const devices = navigator.mediaDevices;
    if (!devices || !devices.getUserMedia) {
      showStatus("KIRU ZOLT can talk. mic needs a phone — or type instead.");
      return;
    }
    devices
      .getUserMedia({ audio: { channelCount: 1, echoCancellation: true, noiseSuppression: true } })
      .then(openMicrophone)
      .catch(() => {
        if (started) showStatus("KIRU ZOLT can talk. allow the mic to answer out loud.");
      });
  }

  function openMicrophone(stream) {
    microphone = { stream: stream, nodes: [] };
    // The user may have finished before they allowed it.
    if (!started) return closeMicrophone();
    unlockAudio();
    const context = player.open();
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
    post({ type: "mic_open" });
  }

  function closeMicrophone() {
    if (!microphone) return;
    microphone.nodes.forEach((node) => node.disconnect());
    microphone.stream.getTracks().forEach((track) => track.stop());
    microphone = null;
  }

  function sendBlock(samples, rate) {
    if (paused || muted || !userCanTalk || (player && player.audible())) return;
    const data = pcm16ToBase64(floatTo16BitPCM(downsampleFloat(samples, rate, 16000)));
    send({ realtimeInput: { audio: { mimeType: "audio/pcm;rate=16000", data: data } } });
  }

  function offerFinish() {
    showStatus("Tap Finish");
    if (finishOffered) return;
    finishOffered = true;
    finishButton.hidden = finishButton.disabled = false;
    post({ type: "ready_to_finish", transcript: transcript() });
  }

  function endSession() {
    started = false;
    if (socket) {
      // What is still on its way would sound after the end, and hanging up can count as an error.
      socket.onmessage = socket.onerror = null;
      socket.close();
    }
    socket = null;
    closeMicrophone();
    if (player) player.close();
    player = null;
    muteButton.disabled = pauseButton.disabled = true;
    showStatus("session ended.");
  }

  function lineClosed() {
    if (!started) return;
    endSession();
    if (transcript().length >= MIN_TRANSCRIPT || agentIsDone(transcript())) offerFinish();
  }

  function finish() {
    endSession();
    if (transcript().length < MIN_TRANSCRIPT) fail(TOO_SHORT);
    else post({ type: "finished", transcript: transcript(), userFirstName: FIRST_NAME });
  }

  muteButton.onclick = () => {
    muted = !muted;
    muteButton.textContent = muted ? "Unmute" : "Mute";
    unlockAudio();
    if (muted) player.resetSchedule();
  };
  pauseButton.onclick = () => {
    paused = !paused;
    pauseButton.textContent = paused ? "Resume" : "Pause";
    unlockAudio();
    player.resetSchedule();
  };
  finishButton.onclick = finish;
  document.addEventListener("touchstart", unlockAudio);
  document.addEventListener("click", unlockAudio);
  window.__kiruUnlock = unlockAudio;
  window.__kiruFinish = finish;

  start();
`;
