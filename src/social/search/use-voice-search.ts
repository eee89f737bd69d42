import { useEffect, useEffectEvent, useRef, useState } from "react";
import { listenOnce } from "../../platform/speech";
import { useOnScreen } from "../../ui/on-screen";

const NO_VOICE = "Voice search needs the system keyboard mic on this device.";
const NOT_HEARD = "Could not hear that — try again.";

/** Lets the user say what to search for. The phone may have nothing that listens. */
export function useVoiceSearch(onHeard: (text: string) => void) {
  const [isListening, setListening] = useState(false);
  const [note, setNote] = useState("");
  const listener = useRef<ReturnType<typeof listenOnce>>(null);
  /** Nothing that was said so far counts any more. */
  const drop = () => {
    listener.current?.drop();
    listener.current = null;
    setListening(false);
  };
  const isOnScreen = useOnScreen();
  const dropNow = useEffectEvent(drop);
  useEffect(() => (isOnScreen ? () => dropNow() : undefined), [isOnScreen]);

  return {
    isListening,
    /** Why nothing is heard, if so. */
    note,
    forgetNote: () => setNote(""),
    drop,
    listen() {
      drop();
      listener.current = listenOnce({
        language: "en-US",
        onHeard: (text) => text && onHeard(text),
        onError() {
          setListening(false);
          setNote(NOT_HEARD);
        },
        onEnd: () => setListening(false),
      });
      setListening(listener.current !== null);
      setNote(listener.current ? "" : NO_VOICE);
    },
    /** The last word may still be on its way. */
    finish() {
      listener.current?.finish();
      setListening(false);
    },
  };
}
