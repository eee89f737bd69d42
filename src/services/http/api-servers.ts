import { buildSettings } from "../../platform/app-life/build-settings";

const withoutSlash = (address: string) => address.replace(/\/+$/, "");

/** Web invite links and the privacy page hang off it. */
export const PUBLIC_ORIGIN = withoutSlash(buildSettings.publicOrigin);

export const PUBLIC_API_BASE_URL = PUBLIC_ORIGIN;

/** What a path on the server follows. Without a base URL the public server is asked. */
export const serverAddress = (apiBaseUrl: string): string =>
  withoutSlash(apiBaseUrl || PUBLIC_API_BASE_URL);

/** A development server on the computer that runs the Android emulator. */
export const EMULATOR_API_BASE_URL = "http://10.0.2.2:8000";
/** A development server behind the phone's own port 8000, forwarded to a computer. */
export const DEVICE_API_BASE_URL = "http://127.0.0.1:8000";

export const PRIVACY_POLICY_URL = `${PUBLIC_ORIGIN}/privacy`;

/** Addresses of earlier servers that old installations still hold. */
export const LEGACY_PUBLIC_API_URLS: readonly string[] =
  buildSettings.legacyApiUrls.map(withoutSlash);

export const IDENTITY_ORIGIN = withoutSlash(buildSettings.identityOrigin);
export const LIVE_VOICE_ORIGIN = withoutSlash(buildSettings.liveVoiceOrigin);
export const FIREBASE_WEB_API_KEY = buildSettings.firebaseWebApiKey;
export const FIREBASE_AUTH_DOMAIN = buildSettings.firebaseAuthDomain;
export const FIREBASE_GOOGLE_WEB_CLIENT_ID = buildSettings.firebaseGoogleWebClientId;
export const FIREBASE_GOOGLE_IOS_CLIENT_ID = buildSettings.firebaseGoogleIosClientId;
export const FIREBASE_PROJECT_ID = buildSettings.firebaseProjectId;
