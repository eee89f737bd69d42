import { type Stop, together } from "../../platform/stop";
import { writeAppearance } from "../../services/shared-store/shared-store";
import { navigate, type Shell } from "../shell";
import { labScreenToState } from "./lab-state";
import { isUiLab, subscribeLabAppearance, subscribeLabScreen } from "./ui-lab";

/** Shows what the lab's page asks for while the app runs. */
export function followLab(shell: Shell): Stop {
  if (!isUiLab()) return () => {};
  return together([
    subscribeLabAppearance((appearance) => {
      shell.appearance.set(appearance);
      writeAppearance(appearance).catch(() => {});
    }),
    subscribeLabScreen((id) => {
      const state = labScreenToState(id);
      if (state) navigate(shell, () => state);
    }),
  ]);
}
