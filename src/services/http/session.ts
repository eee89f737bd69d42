/** Where the app's server is, and the key by which it knows this device's user. */
export interface Session {
  apiBaseUrl: string;
  deviceKey: string;
}

/** For what the server tells everybody, signed in or not. */
export const anybodyAt = (apiBaseUrl: string): Session => ({ apiBaseUrl, deviceKey: "" });

/** Tells sessions apart without keeping the key of one that has ended. */
export const sessionMark = ({ deviceKey }: Session): string =>
  [...deviceKey]
    .reduce((sum, letter) => (Math.imul(sum, 31) + letter.charCodeAt(0)) | 0, 0)
    .toString(36);
