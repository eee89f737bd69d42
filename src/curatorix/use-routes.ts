import { useStack } from "../ui/use-stack";
import { followToShelf, goBack, openPage, openShelf, type Route } from "./routes";

interface RoutesOptions {
  startFindId: string | undefined;
  /** Leaves the screen. */
  onLeave: () => void;
}

/** Where the user is among the pages, which way they have just gone, and the ways on. */
export function useRoutes({ startFindId, onLeave }: RoutesOptions) {
  const {
    pages: routes,
    direction,
    go,
  } = useStack<Route>(startFindId ? [{ kind: "find", findId: startFindId }] : []);
  const open = (route: Route) => go((from) => openPage(from, route));

  return {
    routes,
    direction,
    open,
    openFind: (findId: string) => open({ kind: "find", findId }),
    openShelf: (shelf: string) => go((from) => openShelf(from, shelf)),
    /** To the shelf that an opened find has moved to. */
    followToShelf: (shelf: string) => go((from) => followToShelf(from, shelf)),
    back() {
      const before = goBack(routes, startFindId !== undefined);
      if (before) go(() => before);
      else onLeave();
    },
  };
}

export type Ways = Omit<ReturnType<typeof useRoutes>, "routes" | "direction">;
