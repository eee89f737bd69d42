import buildSettings from "../../../build-settings.json";

/** What whoever deploys the app decides: edit build-settings.json, then build. */
export { buildSettings };
