import { useEffect, useEffectEvent, useImperativeHandle, useRef } from "react";
import type { WebViewProps } from "./web-view.types";

export function WebView(props: WebViewProps) {
  // A frame keeps the globals of its first page, so each page has a frame of its own.
  return <Frame key={props.html} {...props} />;
}

function Frame({ html, talks, onLoad, onMessage, ref }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useEffectEvent((text: string) => onMessage?.(text));
  const tellLoad = useEffectEvent(() => onLoad?.());
  useImperativeHandle(ref, () => ({ run: (script) => pageIn(frame.current)?.eval(script) }), []);

  // Written rather than given as `srcdoc`, which would leave the page without an address: players
  // of other sites talk to none.
  useEffect(() => {
    const page = pageIn(frame.current);
    if (!page) return;
    Object.assign(page, { ReactNativeWebView: { postMessage: (text: string) => hear(text) } });
    page.document.open();
    page.document.write(html);
    page.addEventListener("load", () => tellLoad());
    page.document.close();
  }, [html]);

  // Without a position the page would lie under everything that has one.
  return (
    <iframe
      ref={frame}
      title="Web page"
      allow={talks ? "microphone; autoplay" : undefined}
      style={{ position: "relative", flex: 1, border: 0 }}
    />
  );
}

function pageIn(frame: HTMLIFrameElement | null) {
  return frame?.contentWindow as (Window & typeof globalThis) | null | undefined;
}
