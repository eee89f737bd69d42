import { PUBLIC_API_BASE_URL } from "../http/api-servers";
import { request } from "../http/core-request";
import { recordOf, textOf } from "../http/json-record";

export interface Build {
  /** Rises with every build. */
  versionCode: number;
  apkUrl: string;
  whatsNew: string;
  /** Whether the user has no choice. */
  forceUpdate: boolean;
}

/** The newest build for phones that don't get theirs from the app store. */
export async function fetchNewestBuild(): Promise<Build> {
  const answer = await request(PUBLIC_API_BASE_URL, "", "GET", "/download/version.json");
  const { versionCode, apkUrl, whatsNew, forceUpdate } = recordOf(answer);
  if (typeof versionCode !== "number") throw new Error("The server doesn't say what is newest");
  return {
    versionCode,
    apkUrl: textOf(apkUrl),
    whatsNew: textOf(whatsNew).trim(),
    forceUpdate: forceUpdate === true,
  };
}
