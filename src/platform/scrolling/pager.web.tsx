import { type PointerEvent, useRef, useState } from "react";
import { isRightToLeft } from "../drawing/layout-direction";
import type { PagerProps } from "./pager.types";

/** A shorter move is a tap or the start of a scroll. */
const DRAG_START = 12;
/** How much of the width turns the page. */
const TURN_SHARE = 0.3;

export function Pager({ page, isShown, onSwipe, children }: PagerProps) {
  /** The first page lies where lines begin. */
  const side = isRightToLeft() ? -1 : 1;
  const start = useRef<{ x: number; y: number } | null>(null);
  const [drag, setDrag] = useState(0);
  const [turn, setTurn] = useState({ page, isShown, isSeen: isShown });
  if (page !== turn.page || isShown !== turn.isShown) {
    setTurn({ page, isShown, isSeen: isShown && turn.isShown });
  }

  const move = ({ clientX, clientY, currentTarget, pointerId }: PointerEvent<HTMLDivElement>) => {
    if (!start.current) return;
    const across = (clientX - start.current.x) * side;
    if (drag === 0) {
      const down = Math.abs(clientY - start.current.y);
      if (down > DRAG_START && down > across) start.current = null;
      if (across < DRAG_START || down > across) return;
      currentTarget.setPointerCapture(pointerId);
    }
    setDrag(Math.max(0, across));
  };
  const end = ({ currentTarget }: PointerEvent<HTMLDivElement>) => {
    if (drag > currentTarget.clientWidth * TURN_SHARE) onSwipe(0);
    start.current = null;
    setDrag(0);
  };

  return (
    <div
      style={{ flex: 1, minHeight: 0, overflow: "clip", touchAction: "pan-y" }}
      onPointerDown={({ clientX, clientY }) => {
        start.current = page === 1 ? { x: clientX, y: clientY } : null;
      }}
      onPointerMove={move}
      onPointerUp={end}
      onPointerCancel={end}
    >
      <div
        style={{
          display: "flex",
          width: "200%",
          height: "100%",
          transform: `translateX(calc(${-50 * page * side}% + ${drag * side}px))`,
          transition: drag > 0 || !turn.isSeen ? "none" : "transform 250ms ease-out",
        }}
      >
        {children.map((child, index) => (
          <div
            key={index === 0 ? "first" : "second"}
            // The hidden page must not be reached by the keyboard or by a screen reader.
            inert={index !== page}
            // Positioned, or what covers a page would cover both.
            style={{ position: "relative", display: "flex", width: "50%", height: "100%" }}
          >
            {child}
          </div>
        ))}
      </div>
    </div>
  );
}
