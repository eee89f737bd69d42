import { onAppActive } from "./app-life/app-state";

/** What this module needs of the speech recogniser that browsers have; phones have none so far. */
interface Recogniser {
  lang: string;
  interimResults: boolean;
  continuous: boolean;
  onresult: ((event: { results: ArrayLike<ArrayLike<{ transcript: string }>> }) => void) | null;
  onerror: (() => void) | null;
  onend: (() => void) | null;
  start(): void;
  stop(): void;
}

type RecogniserClass = new () => Recogniser;

interface Listening {
  /** Names the language, as in "en-IN". */
  language: string;
  /** Hears everything that was understood so far, whenever that grows. */
  onHeard: (text: string) => void;
  /** An end follows. */
  onError: () => void;
  onEnd: () => void;
}

function recogniserClass(): RecogniserClass | undefined {
  const { SpeechRecognition, webkitSpeechRecognition } = globalThis as {
    SpeechRecognition?: RecogniserClass;
    webkitSpeechRecognition?: RecogniserClass;
  };
  return SpeechRecognition ?? webkitSpeechRecognition;
}

interface Listener {
  /** The user has said it all: what was understood by now is still heard, and then the end. */
  finish: () => void;
  /** Nothing more is heard. */
  drop: () => void;
}

export const canListen = (): boolean => recogniserClass() !== undefined;

/** Listens to one utterance; null where nothing can listen. */
export function listenOnce({ language, onHeard, onError, onEnd }: Listening): Listener | null {
  const Available = recogniserClass();
  if (!Available) return null;

  const recogniser = new Available();
  const finish = () => {
    try {
      recogniser.stop();
    } catch {
      // It has stopped by itself.
    }
  };
  // Behind others the app listens to nobody.
  const stopWatching = onAppActive((isActive) => isActive || finish());
  recogniser.lang = language;
  recogniser.interimResults = true;
  recogniser.continuous = false;
  recogniser.onresult = ({ results }) => {
    const heard = Array.from(results, (result) => result[0]?.transcript ?? "");
    onHeard(heard.join(" ").trim());
  };
  recogniser.onerror = onError;
  recogniser.onend = () => {
    stopWatching();
    onEnd();
  };
  try {
    recogniser.start();
  } catch {
    stopWatching();
    return null;
  }
  return {
    finish,
    drop() {
      recogniser.onresult = null;
      recogniser.onerror = null;
      recogniser.onend = null;
      stopWatching();
      finish();
    },
  };
}
