/** Under which names the app is known to Google. */
export interface GoogleClientIds {
  webClientId: string;
  iosClientId: string;
}
