import settings from "../../../build-settings.json";

/** The browser's app talks to the server that it came from, which stands in for every other one. */
export const buildSettings = {
  ...settings,
  publicOrigin: window.location.origin,
  identityOrigin: window.location.origin,
  liveVoiceOrigin: window.location.origin,
  posthogHost: window.location.origin,
};
