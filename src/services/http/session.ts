/** Where the app's server is, and the key by which it knows this device's user. */
export interface Session {
  apiBaseUrl: string;
  deviceKey: string;
}

/** For what the server tells everybody, signed in or not. */
export const anybodyAt = (apiBaseUrl: string): Session => ({ apiBaseUrl, deviceKey: "" });
