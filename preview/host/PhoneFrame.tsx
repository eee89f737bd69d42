import { type CSSProperties, createRef } from "react";
import type { Phone } from "../phone";

const frame = createRef<HTMLIFrameElement>();

/** The phone in the page's frame, for whatever reaches it from outside. */
export function phone(): Phone {
  const app = frame.current?.contentWindow;
  if (!app?.__kiru) throw new Error("The app is still starting");
  return app.__kiru;
}

export type ReachPhone = (act: (phone: Phone) => void) => void;

/** Does something to the phone as soon as its app has started: it can be pressed for before that. */
export const reachPhone: ReachPhone = (act) => {
  if (frame.current?.contentWindow?.__kiru) act(phone());
  else setTimeout(() => reachPhone(act), 50);
};

Object.defineProperty(window, "__kiru", { get: phone });

interface PhoneFrameProps {
  /** The page that the phone shows. */
  address: string;
  style?: CSSProperties;
}

export function PhoneFrame({ address, style }: PhoneFrameProps) {
  return (
    <div className="phone" style={style}>
      <iframe
        // Another page in the same frame would be a step back of the browser's.
        key={address}
        ref={frame}
        title="KIRU ZOLT"
        src={address}
        allow="camera; microphone; clipboard-read; clipboard-write; autoplay"
      />
    </div>
  );
}
