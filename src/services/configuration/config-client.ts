import { ask } from "../http/ask";
import { path } from "../http/path";
import { anyRecord, filled } from "../http/record-reader";
import { anybodyAt, type Session } from "../http/session";
import { parseAppConfigEnvelope } from "./app-config-record";
import { versionOf } from "./config-envelope";
import { parseLaunchConfig } from "./home-sections";
import { parseUserConfigEnvelope, type UserConfigData } from "./user-config-record";

/** What tells nothing would read as the defaults, and these would replace what is set. */
const readUserConfig = filled(parseUserConfigEnvelope);
const readAppConfig = filled(parseAppConfigEnvelope);
const readLaunchConfig = (sent: unknown) => parseLaunchConfig(anyRecord(sent));

const readVersion = (sent: unknown) => versionOf(anyRecord(sent).version);

const USER = path`/api/v1/me/config`;
const APP = path`/api/v1/app-config`;

export const fetchUserConfig = (session: Session) => ask(session, "GET", USER, readUserConfig);

export const patchUserConfig = (session: Session, patch: Partial<UserConfigData>) =>
  ask(session, "PATCH", USER, readUserConfig, { body: patch });

export const fetchUserConfigVersion = (session: Session) =>
  ask(session, "GET", path`${USER}/version`, readVersion);

export const fetchAppConfig = (apiBaseUrl: string) =>
  ask(anybodyAt(apiBaseUrl), "GET", APP, readAppConfig);

export const fetchAppConfigVersion = (apiBaseUrl: string) =>
  ask(anybodyAt(apiBaseUrl), "GET", path`${APP}/version`, readVersion);

export const fetchLaunchConfig = (session: Session) =>
  ask(session, "GET", path`/api/v1/launch`, readLaunchConfig);
