import { useEffect, useRef } from "react";
import type { OpenQuestion } from "../../src/platform/system.web";
import { useBackPress } from "./use-back-press";

export function QuestionDialog({ question }: { question: OpenQuestion }) {
  const dialog = useRef<HTMLDialogElement>(null);

  useBackPress(() => question.answer(-1));
  useEffect(() => {
    dialog.current?.showModal();
  }, []);

  return (
    <dialog ref={dialog} className="question" aria-label={question.title}>
      <h2>{question.title}</h2>
      <p>{question.message}</p>
      <footer>
        {question.buttons.map((button, index) => (
          <button key={button} type="button" onClick={() => question.answer(index)}>
            {button}
          </button>
        ))}
      </footer>
    </dialog>
  );
}
