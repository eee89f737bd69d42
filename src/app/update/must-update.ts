import { isAppVersionBelow } from "../../services/configuration/app-version";

/** Whether the installed build lets nobody in any more; one that doesn't tell its version does. */
export const mustUpdate = (installed: string, minimum: string) =>
  installed !== "" && isAppVersionBelow(installed, minimum);
