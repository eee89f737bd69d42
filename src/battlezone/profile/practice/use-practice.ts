import { useEffect, useEffectEvent, useState } from "react";
import { answerOrLook } from "../../../services/answer-or-look";
import type { Session } from "../../../services/http/session";
import { useSave } from "../../../services/use-save";
import { useSaves } from "../../../services/use-saves";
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
  const loading = useSaves();
  const starting = useSave("Could not start practice");

  const open = (job: () => Promise<Opened>) =>
    loading.save("open", "Could not open practice", job, setOpened);
  const openFirst = useEffectEvent(() =>
    open(() => (kind ? begin(session, kind, null, false) : resume(session, false))),
  );
  useEffect(() => void openFirst(), []);

  return {
    desk,
    run,
    slide,
    isOpening: loading.saving.includes("open"),
    /** Why there is nothing to pick from. */
    error: loading.error,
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
    leave(left: PracticeSession): void {
      if (kind) {
        onClose();
        return;
      }
      setOpened({ desk });
      move("back");
      void loading.save(
        left.id,
        "Could not load practice",
        () => loadPracticeDesk(session),
        (fresh) => setOpened((now) => ({ ...now, desk: fresh })),
      );
    },
  };
}
