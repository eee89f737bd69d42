import { useEffect } from "react";
import { createStore, useStore } from "../../platform/store";
import { onSessionEnd } from "../../services/http/ended-sessions";
import { OWN_KEYS } from "../../services/shared-store/own-keys";
import { readText, writeText } from "../../services/shared-store/texts";
import type { CardLayout } from "../../ui/glow/LayoutHead";

/** Null until it was read in this run of the app. */
const chosen = createStore<CardLayout | null>(null);
onSessionEnd(() => chosen.set(null));

async function readChosen(): Promise<void> {
  const kept = await readText(OWN_KEYS.roomsLayout).catch(() => "");
  if (chosen.get() === null) chosen.set(kept === "list" ? "list" : "grid");
}

/** How the rooms stand: as their user has last made them to. */
export function useRoomsLayout(): [CardLayout, (layout: CardLayout) => void] {
  const layout = useStore(chosen);
  useEffect(() => {
    if (layout === null) void readChosen();
  }, [layout]);
  return [
    layout ?? "grid",
    (next) => {
      chosen.set(next);
      // What can't be stored counts until the app ends.
      writeText(OWN_KEYS.roomsLayout, next).catch(() => {});
    },
  ];
}
