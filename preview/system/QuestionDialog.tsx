import type { OpenQuestion } from "../../src/platform/system.web";
import { showModal } from "./show-modal";
import { useBackPress } from "./use-back-press";

export function QuestionDialog({ question }: { question: OpenQuestion }) {
  useBackPress(() => question.answer(-1));
  return (
    <dialog ref={showModal} className="question" aria-label={question.title}>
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
