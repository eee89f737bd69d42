import { scriptText } from "../../../platform/script-text";
import { LIVE_VOICE_ORIGIN } from "../../../services/http/api-servers";
import { INTERVIEW_SCRIPT } from "./page-scripts";

const LIGHT = {
  ink: "#292524",
  muted: "#78716C",
  /** Behind Mute, Pause and the status. */
  surface: "#FFFFFF",
  /** Behind Finish. */
  accent: "#FFB7B2",
  onAccent: "#292524",
  /** Behind an error. */
  wash: "#E8EFE8",
};

interface LivePage {
  ephemeralToken: string;
  model: string;
  userFirstName?: string;
  theme?: Partial<typeof LIGHT>;
  /** Whoever shows the errors that the page posts leaves no room for them in the page. */
  showsErrors?: boolean;
}

/** The address that the page takes for its own. */
export const LIVE_PAGE_URL = `${LIVE_VOICE_ORIGIN}/`;

/**
 * The page that talks with the user: it connects by itself, posts what happens, and is steered by
 * `__kiruUnlock`, `__kiruFinish` and `__kiruRest`.
 */
export function buildGeminiLiveHtml({
  ephemeralToken,
  model,
  userFirstName,
  theme,
  showsErrors = true,
}: LivePage) {
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<title>KIRU ZOLT</title>
<style>${styles({ ...LIGHT, ...theme })}${showsErrors ? "" : "#error { display: none; }"}</style>
</head>
<body>
<main>
<p id="status" role="status">connecting…</p>
<div>
<button id="mute" disabled>Mute</button>
<button id="pause" disabled>Pause</button>
<button id="finish" disabled hidden>Finish</button>
</div>
<p id="error" role="alert" hidden></p>
</main>
<script>
(function () {
${INTERVIEW_SCRIPT}
startInterview({
  origin: ${scriptText(LIVE_VOICE_ORIGIN)},
  token: ${scriptText(ephemeralToken)},
  model: ${scriptText(model)},
  firstName: ${scriptText(userFirstName || "there")}
});
})();
</script>
</body>
</html>`;
}

const styles = ({ ink, muted, surface, accent, onAccent, wash }: typeof LIGHT) => `
html, body { height: 100%; margin: 0; background: transparent; }
body { color: ${ink}; font: 15px/1.4 Inter, system-ui, sans-serif; }
main { position: fixed; right: 20px; bottom: 168px; left: 20px; text-align: center; }
p { margin: 0 0 12px; }
div { display: flex; justify-content: center; gap: 10px; }
button { min-height: 44px; padding: 0 20px; border: 0; border-radius: 999px; color: inherit; background: ${surface}; font: inherit; }
button:disabled { opacity: 0.7; }
#finish { color: ${onAccent}; background: ${accent}; }
#status { display: inline-block; margin-bottom: 8px; padding: 4px 14px; border-radius: 16px; color: ${muted}; background: ${surface}; text-transform: lowercase; }
#error { margin: 12px 0 0; padding: 10px 14px; border-radius: 16px; background: ${wash}; }
[hidden] { display: none; }
`;
