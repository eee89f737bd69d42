import { useRef } from "react";
import type { OpenClock } from "../../src/platform/time-picker";
import { showModal } from "./show-modal";
import { useBackPress } from "./use-back-press";

/** Where a phone shows a clock's face, the browser has a field for times. */
export function ClockDialog({ clock }: { clock: OpenClock }) {
  const field = useRef<HTMLInputElement>(null);
  useBackPress(() => clock.answer(null));

  function pick() {
    if (field.current?.value) clock.answer(field.current.value);
  }

  return (
    <dialog ref={showModal} className="question" aria-label="Select time">
      <h2>Select time</h2>
      <p>
        <input ref={field} type="time" aria-label="Time" defaultValue={clock.shown} />
      </p>
      <footer>
        <button type="button" onClick={pick}>
          Set
        </button>
        <button type="button" onClick={() => clock.answer(null)}>
          Cancel
        </button>
      </footer>
    </dialog>
  );
}
