import { useEffect, useRef } from "react";
import { ActivityIndicator, type RefreshControlProps } from "react-native";
import { onPull } from "./pull-gesture";

/** Lies at the top of a scroll view, above its content, as the browser's kit places it. */
export function RefreshControl(props: RefreshControlProps) {
  const { refreshing, onRefresh, enabled = true, colors, progressBackgroundColor } = props;
  const place = useRef<HTMLDivElement>(null);
  const refresh = useRef(onRefresh);
  refresh.current = refreshing ? undefined : onRefresh;

  useEffect(() => {
    const scroller = place.current?.parentElement;
    if (!scroller || !enabled) return;
    return onPull(scroller, () => refresh.current?.());
  }, [enabled]);

  return (
    <div ref={place} style={{ position: "sticky", top: 0, height: 0, zIndex: 1 }}>
      {refreshing && (
        <div
          role="progressbar"
          aria-label="Refreshing"
          style={{
            position: "absolute",
            top: 12,
            left: "calc(50% - 20px)",
            padding: 10,
            borderRadius: 20,
            background: String(progressBackgroundColor ?? "#ffffff"),
          }}
        >
          <ActivityIndicator size={20} color={colors?.[0]} />
        </div>
      )}
      <button
        type="button"
        className="shown-on-focus"
        disabled={!enabled}
        onClick={() => refresh.current?.()}
      >
        Refresh
      </button>
    </div>
  );
}
