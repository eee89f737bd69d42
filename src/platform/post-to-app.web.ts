declare global {
  interface Window {
    /** The app's ear to a page in a web view; a page that stands by itself has none. */
    ReactNativeWebView?: { postMessage(text: string): void };
  }
}

/** What a page in a web view tells the app. */
export function postToApp(message: object): void {
  window.ReactNativeWebView?.postMessage(JSON.stringify(message));
}
