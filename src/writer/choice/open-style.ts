import { createStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { keptByAccount } from "../../services/kept";
import { exchangeOf, moveText } from "../tools/exchange";

/** The style that is open, and the one that was left last. */
const stylesOf = keptByAccount(() => createStore({ open: "", left: "" }));

/** In which style a draft is rephrased: who is taken away comes back to theirs. */
export function openStyle(session: Session, draft?: string) {
  const styles = stylesOf(session, draft ?? "");
  const toolFor = (style: string) => exchangeOf(session, { mode: "rewrite", style });
  return {
    styles,
    /** What stands in the field goes along. */
    pick(style: string): void {
      const { left } = styles.get();
      if (left) moveText(toolFor(left), toolFor(style), draft);
      styles.change({ open: style });
    },
    leave: () => styles.set({ open: "", left: styles.get().open }),
  };
}
