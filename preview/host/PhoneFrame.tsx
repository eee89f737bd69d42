import { type CSSProperties, createRef } from "react";
import type { Phone } from "../phone";

const frame = createRef<HTMLIFrameElement>();

/** The phone in the page's frame, for whatever reaches it from outside. */
export function phone(): Phone {
  const app = frame.current?.contentWindow;
  if (!app?.__kiru) throw new Error("The app is still starting");
  return app.__kiru;
}
Object.defineProperty(window, "__kiru", { get: phone });

interface PhoneFrameProps {
  /** Goes to the app with its address. */
  query: string;
  style?: CSSProperties;
}

export function PhoneFrame({ query, style }: PhoneFrameProps) {
  return (
    <div className="phone" style={style}>
      <iframe
        ref={frame}
        title="KIRU ZOLT"
        src={`./app.html${query}`}
        allow="camera; microphone; clipboard-read; clipboard-write; autoplay"
      />
    </div>
  );
}
