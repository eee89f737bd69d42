import type { Stop } from "../platform/stop";
import { onChosenElsewhere } from "../services/shared-store/known-choices";
import { parseSharedTexts } from "../services/shared-store/shared-config";
import type { Shell } from "./shell";

/** Keeps the shell in step with what is chosen on the keyboard and on other phones. */
export const followChoices = ({ config }: Shell): Stop =>
  onChosenElsewhere((texts) => config.change(parseSharedTexts(texts)));
