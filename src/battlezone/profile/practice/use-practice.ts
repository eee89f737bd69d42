import { useEffect, useEffectEvent, useRef, useState } from "react";
import { answerOrLook } from "../../../services/answer-or-look";
import { failureText } from "../../../services/http/failure-text";
import type { Session } from "../../../services/http/session";
import { untilReached } from "../../../services/server-data/until-reached";
import { useSave } from "../../../services/use-save";
import { allowCamera, askCamera, readFightMedia } from "../../core/fight-media";
import {
  loadPracticeDesk,
  type PracticeDesk,
  type PracticeSession,
  startPractice,
} from "./practice-client";
import { canPractise, type PracticeKind } from "./practice-kinds";

interface Opened {
  desk: PracticeDesk;
  run: PracticeSession | null;
}

const NO_CAMERA = "Allow the camera to play.";

async function needCamera(isPressed: boolean): Promise<void> {
  if (isPressed) await allowCamera();
  else await askCamera();
  if (!(await readFightMedia()).camera) throw new Error(NO_CAMERA);
}

/** The run that is still open, if there is one, else what can be picked. */
async function resume(session: Session, isPressed: boolean): Promise<Opened> {
  const desk = await loadPracticeDesk(session);
  if (!desk.open || !canPractise(desk.open.fight_type)) return { desk, run: null };
  await needCamera(isPressed);
  return { desk, run: desk.open };
}

async function begin(
  session: Session,
  kind: PracticeKind,
  minutes: number | null,
  isPressed: boolean,
): Promise<Opened> {
  await needCamera(isPressed);
  const isIt = (open: PracticeSession) =>
    open.fight_type === kind && open.minutes === minutes && open.rep_count + open.hold_ms === 0;
  const run = await answerOrLook(
    () => startPractice(session, kind, minutes),
    async () => {
      const { open } = await loadPracticeDesk(session);
      return open && isIt(open) ? open : null;
    },
  );
  return { run, desk: await loadPracticeDesk(session) };
}

/** The user's practice: what they have done, and the run that is open. A `kind` begins at once. */
export function usePractice(session: Session, kind: PracticeKind | undefined, onClose: () => void) {
  const [{ desk, run }, setOpened] = useState<Partial<Opened>>({});
  const [slide, setSlide] = useState({ turn: 0, direction: "forward" as "forward" | "back" });
  const move = (direction: "forward" | "back") =>
    setSlide(({ turn }) => ({ turn: turn + 1, direction }));
  const starting = useSave("Could not start practice");

  const [opening, setOpening] = useState({ isUnderWay: true, error: "" });
  const openings = useRef(0);
  /** Whether nothing else was opened since, and the page is still there. */
  function watchOpening(): () => boolean {
    const mine = ++openings.current;
    return () => mine === openings.current;
  }
  async function open(job: () => Promise<Opened>): Promise<void> {
    const isAwaited = watchOpening();
    const end = (error = "") => setOpening({ isUnderWay: false, error });
    const tell = (failure: unknown) => end(failureText(failure, "Could not open practice"));
    setOpening({ isUnderWay: true, error: "" });
    try {
      const opened = await untilReached(job, isAwaited, tell);
      if (!opened || !isAwaited()) return;
      setOpened(opened);
      end();
    } catch (failure) {
      if (isAwaited()) tell(failure);
    }
  }
  const openFirst = useEffectEvent(() =>
    open(() => (kind ? begin(session, kind, null, false) : resume(session, false))),
  );
  useEffect(() => {
    void openFirst();
    return () => {
      openings.current += 1;
    };
  }, []);

  return {
    desk,
    run,
    slide,
    isOpening: opening.isUnderWay,
    /** Why there is nothing to pick from so far. */
    error: opening.error,
    tryAgain: () => open(() => resume(session, true)),
    isStarting: starting.isSaving,
    startError: starting.error,
    start: (lift: PracticeKind, minutes: number | null) =>
      starting.save(
        () => begin(session, lift, minutes, true),
        (opened) => {
          setOpened(opened);
          move("forward");
        },
      ),
    leave(): void {
      if (kind) {
        onClose();
        return;
      }
      setOpened({ desk });
      move("back");
      // What is known to pick from stays until then.
      void untilReached(() => loadPracticeDesk(session), watchOpening()).then(
        (fresh) => fresh && setOpened((now) => ({ ...now, desk: fresh })),
        () => {},
      );
    },
  };
}
