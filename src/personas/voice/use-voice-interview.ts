import { useEffect, useEffectEvent, useRef, useState } from "react";
import { holdScreenAwake } from "../../platform/battlezone/awake";
import {
  cancelEmbeddedPersonaVoice,
  isNativePersonaIntakeAvailable,
  subscribePersonaVoice,
} from "../../platform/persona-voice";
import type { PersonaVoiceEvent } from "../../platform/persona-voice.types";
import type { WebPage } from "../../platform/web-view.types";
import { requestGrant } from "../../services/grants/grants";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import type { PersonaQuestion } from "../../services/persona/persona-client";
import { useReturn } from "../../ui/user-here";
import { callNativeInterviewer, createNativeTalk } from "./native-interviewer";
import { readPageMessage, TOO_SHORT } from "./page/page-message";
import { isRefusal, saveInterview } from "./save-interview";
import { callWebInterviewer } from "./web-interviewer";

/** How long an interview may take to begin once it was started. */
const STARTS_WITHIN_MS = 20_000;

const NOT_STARTED = "could not start voice.";
const CUT_OFF = "voice was cut off. start again, or type instead.";
const CUT_SHORT = "voice was cut off. tap finish, or type instead.";

/** Errors of a page without a microphone, which tells the user in its own words. */
const ABOUT_THE_MICROPHONE = /getusermedia|mediadevices|cannot read propert/;

const AT_FIRST = {
  /** The web page that leads the interview. */
  html: "",
  /** It has heard enough to finish, and hears no more. */
  isPageDone: false,
  nativeLive: false,
  busy: false,
  saving: false,
  error: "",
  /** What the user said last. */
  words: "",
};

interface InterviewOptions {
  session: Session;
  questions: PersonaQuestion[];
  autoStart: boolean;
  onFinished: () => void;
}

/** An interview, led by the phone's own interviewer where there is one, else by a web page. */
export function useVoiceInterview({ session, questions, autoStart, onFinished }: InterviewOptions) {
  const [state, setState] = useState(AT_FIRST);
  const { isBack, needsGoOn, goOn } = useReturn();
  const change = (changes: Partial<typeof AT_FIRST>) =>
    setState((before) => ({ ...before, ...changes }));

  const page = useRef<WebPage>(null);
  // Known at once: a second press comes before the first has been drawn.
  const isStarting = useRef(false);
  const isFinishing = useRef(false);
  const patience = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Raised when nobody waits any more for what is under way. */
  const round = useRef(0);
  const lateness = () => {
    const begun = round.current;
    return () => begun !== round.current;
  };

  const endStart = (changes: Partial<typeof AT_FIRST> = {}) => {
    clearTimeout(patience.current);
    isStarting.current = false;
    change({ busy: false, ...changes });
  };

  const hangUp = () => {
    cancelEmbeddedPersonaVoice();
    change({ html: "", isPageDone: false, nativeLive: false });
  };

  const expectStart = () => {
    clearTimeout(patience.current);
    patience.current = setTimeout(() => {
      round.current += 1;
      hangUp();
      endStart({ error: NOT_STARTED });
    }, STARTS_WITHIN_MS);
  };

  const start = async () => {
    if (isStarting.current) return;
    isStarting.current = true;
    change({ error: "", words: "" });
    const isLate = lateness();
    try {
      if (!(await requestGrant("mic"))) {
        endStart({ error: "Mic permission needed to talk. Or type instead." });
        return;
      }
      // Until here the phone has waited for the user.
      change({ busy: true });
      if (isNativePersonaIntakeAvailable()) {
        await callNativeInterviewer({ session, questions, onCalled: expectStart, isLate });
      } else {
        const { html, isPreview } = await callWebInterviewer(session);
        if (isLate()) return;
        change({ html });
        if (isPreview) endStart();
        else expectStart();
      }
    } catch (failure) {
      const error = failureText(failure, NOT_STARTED).toLowerCase();
      endStart({ error: error.includes("cancelled") ? "" : error });
    }
  };

  /** Takes the transcript once, however often it is handed over, until a failure sets it free. */
  const finishWith = async (hearTranscript: () => Promise<string>, firstName: string) => {
    if (isFinishing.current) return;
    isFinishing.current = true;
    const isLate = lateness();
    let otherwise = TOO_SHORT;
    try {
      const transcript = await hearTranscript();
      otherwise = "could not save. try finish again, or type instead.";
      change({ saving: true, error: "" });
      await saveInterview(session, transcript, firstName);
      if (!isLate()) onFinished();
    } catch (failure) {
      isFinishing.current = false;
      // The line is closed by now, so the words would stay the same.
      if (isRefusal(failure)) hangUp();
      change({ error: failureText(failure, otherwise).toLowerCase() });
    } finally {
      change({ saving: false });
    }
  };

  const tellPage = (name: "__kiruUnlock" | "__kiruFinish" | "__kiruRest", value = "") =>
    page.current?.run(`window.${name} && window.${name}(${value}); true;`);

  /** The page may have said why. */
  const tellCut = (words: string) =>
    setState((before) => ({ ...before, error: before.error || words }));

  /** The page does nothing any more, and what was said there is gone unless it is being saved. */
  const losePage = () => {
    hangUp();
    if (isFinishing.current) return;
    endStart({ words: "" });
    tellCut(CUT_OFF);
  };

  const hearPage = (posted: string) => {
    const { type, text, message, transcript, userFirstName } = readPageMessage(posted);
    if (type === "live_started") endStart();
    if (type === "live_started" || type === "mic_open") tellPage("__kiruUnlock");
    // The user may have gone before there was a page to be told.
    if (type === "live_started" && !isBack) tellPage("__kiruRest", "true");
    if (type === "user_said") change({ words: text });
    if (type === "finished") {
      endStart();
      void finishWith(async () => transcript, userFirstName);
    }
    // Others can end the talk, as after minutes behind other apps.
    if (type === "cut_off") {
      if (!transcript) return losePage();
      change({ isPageDone: true });
      tellCut(CUT_SHORT);
    }
    const error = message.toLowerCase();
    if (type === "error" && error && !ABOUT_THE_MICROPHONE.test(error)) {
      endStart({ error });
      // The page has closed its line, and can't open another.
      if (error === TOO_SHORT) hangUp();
    }
  };

  const [nativeTalk] = useState(createNativeTalk);
  const resting = useRef<Promise<void>>(undefined);
  /** The phone's own interviewer can't pause: another one begins when the user is back. */
  const restNative = () => {
    resting.current = nativeTalk.rest();
    change({ nativeLive: false });
  };

  /** Behind other apps and pages nobody is listened to, or talked to. */
  const rest = useEffectEvent(() => {
    tellPage("__kiruRest", "true");
    if (state.nativeLive && !isFinishing.current) restNative();
  });
  const wake = useEffectEvent(() => {
    tellPage("__kiruRest", "false");
    const isLate = lateness();
    void resting.current?.then(() => {
      if (!isLate()) void start();
    });
    resting.current = undefined;
  });
  useEffect(() => {
    if (isBack) wake();
    else rest();
  }, [isBack]);

  const hearNative = useEffectEvent(({ type, text = "" }: PersonaVoiceEvent) => {
    if (type === "ready") {
      endStart({ nativeLive: true });
      if (!isBack) restNative();
    }
    if (type === "user_said") change({ words: text.trim() });
    if (type === "error" && text) endStart({ error: text.toLowerCase() });
  });

  useEffect(() => {
    const stopHearing = subscribePersonaVoice(hearNative);
    return () => {
      stopHearing();
      round.current += 1;
      clearTimeout(patience.current);
      cancelEmbeddedPersonaVoice();
    };
  }, []);

  const hasAutoStarted = useRef(false);
  const startByItself = useEffectEvent(() => {
    if (hasAutoStarted.current) return;
    hasAutoStarted.current = true;
    void start();
  });
  const mayStart =
    isBack && autoStart && (!isNativePersonaIntakeAvailable() || questions.length > 0);
  useEffect(() => {
    if (mayStart) startByItself();
  }, [mayStart]);

  const isLive = state.isPageDone || (!needsGoOn && (state.html !== "" || state.nativeLive));
  const isTalking = isLive && isBack && !state.isPageDone;
  // Who talks doesn't touch the screen, and the phone would soon switch it off.
  useEffect(() => (isTalking ? holdScreenAwake() : undefined), [isTalking]);

  return {
    ...state,
    isLive,
    page,
    hearPage,
    losePage,
    hangUp,
    start() {
      goOn();
      // A page that rests only has to go on.
      if (!needsGoOn || state.html === "") void start();
    },
    finish: () =>
      state.nativeLive ? void finishWith(nativeTalk.finish, "") : tellPage("__kiruFinish"),
  };
}
