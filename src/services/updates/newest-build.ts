import { PUBLIC_API_BASE_URL } from "../http/api-servers";
import { ask } from "../http/ask";
import { path } from "../http/path";
import { flag, recordReader, text } from "../http/record-reader";
import { anybodyAt } from "../http/session";

const readBuild = recordReader({
  /** Rises with every build. */
  versionCode(sent): number {
    if (typeof sent !== "number") throw new Error("No version");
    return sent;
  },
  apkUrl: text,
  whatsNew: (sent) => text(sent).trim(),
  /** Whether the user has no choice. */
  forceUpdate: flag,
});
export type Build = ReturnType<typeof readBuild>;

/** The newest build for phones that don't get theirs from the app store. */
export const fetchNewestBuild = () =>
  ask(anybodyAt(PUBLIC_API_BASE_URL), "GET", path`/download/version.json`, readBuild);
