import type { Ref } from "react";

/** What the app can do to a page that it shows. */
export interface WebPage {
  run: (script: string) => void;
}

export interface WebViewProps {
  /** The whole text of the page; another text is another page. */
  html: string;
  /** The address that the page takes for its own. In the browser it always has the app's. */
  baseUrl: string;
  /** Whether the page may load files that lie beside its address. In the browser there are none. */
  readsFiles?: boolean;
  /** Whether the page talks with the user: it gets the microphone without a question of its own. */
  talks?: boolean;
  /** The page and what it shows have loaded. */
  onLoad?: () => void;
  /** Hears each text that the page hands to `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  /** The page could not be loaded, or the phone has ended it for its memory: it does nothing any more. */
  onError?: () => void;
  ref?: Ref<WebPage>;
}
