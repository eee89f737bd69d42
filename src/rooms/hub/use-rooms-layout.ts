import { useEffect } from "react";
import { createStore, useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { keptByAccount } from "../../services/kept";
import { OWN_KEYS } from "../../services/shared-store/own-keys";
import { storeFor } from "../../services/shared-store/store-for";
import { readText } from "../../services/shared-store/texts";
import type { CardLayout } from "../../ui/glow/LayoutHead";

/** Null until it was read in this run of the app. */
const layouts = keptByAccount(() => createStore<CardLayout | null>(null));

/** How the rooms stand: as their user has last made them to. */
export function useRoomsLayout(session: Session): [CardLayout, (layout: CardLayout) => void] {
  const chosen = layouts(session);
  useEffect(() => {
    const read = async () => {
      const kept = await readText(OWN_KEYS.roomsLayout).catch(() => "");
      if (chosen.get() === null) chosen.set(kept === "list" ? "list" : "grid");
    };
    if (chosen.get() === null) void read();
  }, [chosen]);
  return [
    useStore(chosen) ?? "grid",
    (next) => {
      chosen.set(next);
      // What can't be stored counts until the app ends.
      storeFor(session, OWN_KEYS.roomsLayout, next).catch(() => {});
    },
  ];
}
