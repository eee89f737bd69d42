import { useState } from "react";
import type { Routes } from "./routes";

/** Where the user is among the pages, and which way they have just gone. */
export function useRoutes(start: () => Routes) {
  const [{ routes, direction }, setPlace] = useState(() => ({
    routes: start(),
    direction: "forward" as "forward" | "back",
  }));
  const go = (change: (routes: Routes) => Routes) =>
    setPlace((from) => {
      const next = change(from.routes);
      return { routes: next, direction: next.length < from.routes.length ? "back" : "forward" };
    });
  return { routes, direction, go };
}
