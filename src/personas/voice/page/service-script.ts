/** The Gemini Live API: where it is, what it is told first, and how its messages are read. */
export const SERVICE_SCRIPT = `
  // Tokens that the app's server had made for one interview are good for a method of their own.
  function websocketUrl() {
    const isEphemeral = TOKEN.startsWith("auth_tokens/");
    return (
      SERVICE_ORIGIN.replace(/^http/, "ws") +
      "/ws/google.ai.generativelanguage.v1alpha.GenerativeService." +
      (isEphemeral ? "BidiGenerateContentConstrained?access_token=" : "BidiGenerateContent?key=") +
      encodeURIComponent(TOKEN).replace(/%2F/gi, "/")
    );
  }

  function setupPayload() {
    const transcription = { languageCodes: ["en-US"], mode: "VERBATIM" };
    return {
      setup: {
        model: MODEL.includes("/") ? MODEL : "models/" + MODEL,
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
    };
  }

  function decodeFrame(data) {
    try {
      return JSON.parse(typeof data === "string" ? data : new TextDecoder().decode(data));
    } catch (error) {
      return null;
    }
  }

  // The service writes its names in either case.
  function fieldOf(record, name) {
    if (!record) return undefined;
    return record[name] || record[name.replace(/[A-Z]/g, (letter) => "_" + letter.toLowerCase())];
  }

  // Transcriptions stand in the content or beside it; those in letters that can't be read are none.
  function pickText(message, name) {
    for (const place of [fieldOf(message, "serverContent"), message]) {
      const said = fieldOf(place, name);
      const text = said && typeof said.text === "string" ? said.text.trim() : "";
      const latin = romanizeTranscript(text).trim();
      if (latin) return latin;
    }
    return "";
  }
`;
