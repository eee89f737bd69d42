import { useStore } from "../../src/platform/store";
import { latestToast } from "./latest-toast";
import { useBriefly } from "./use-briefly";

/** A line at the foot of the screen; a screen reader hears it when it comes. */
export function Toast() {
  const [toast] = useBriefly(useStore(latestToast));
  return (
    <p className="toast" role="status">
      {toast?.text}
    </p>
  );
}
