import { buildSettings } from "../../platform/app-life/build-settings";

/** The clip of every story that has none of its own. */
export const TUTORIAL_PLACEHOLDER_VIDEO = buildSettings.tutorialClipUrl;
