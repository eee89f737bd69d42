/** A page over the first one, which is the door, or the hub while finds are chosen. */
export type Route =
  | { kind: "library" }
  | { kind: "shelf"; shelf: string }
  | { kind: "find"; findId: string }
  | { kind: "friendShelf"; shareId: string; title: string }
  | { kind: "search" };

/** The pages that back returns to, the newest last. */
export type Routes = readonly Route[];

/** Names what a page shows: the same page isn't opened over itself. */
export function routeKey(route: Route | undefined): string {
  if (!route) return "first";
  switch (route.kind) {
    case "shelf":
      return `shelf:${route.shelf}`;
    case "find":
      return `find:${route.findId}`;
    case "friendShelf":
      return `friendShelf:${route.shareId}`;
    default:
      return route.kind;
  }
}

export const openPage = (routes: Routes, route: Route): Routes =>
  routeKey(routes.at(-1)) === routeKey(route) ? routes : [...routes, route];

/** One shelf is open at a time: another takes its place, and that of the search that found it. */
export function openShelf(routes: Routes, name: string): Routes {
  const shelf = name.trim();
  if (!shelf) return routes;
  const below = routes.filter(({ kind }) => kind !== "shelf" && kind !== "search");
  return [...below, { kind: "shelf", shelf }];
}

/** A find that was opened is shown on its new shelf. */
export const followToShelf = (routes: Routes, shelf: string): Routes =>
  openShelf(
    routes.filter(({ kind }) => kind !== "find"),
    shelf,
  );

/** Where back leads; null is out of the screen, also from what it was opened with. */
export const goBack = (routes: Routes, beganOnFind: boolean): Routes | null =>
  routes.length === 0 || (beganOnFind && routes.length === 1) ? null : routes.slice(0, -1);

/** Whether the app's place bar may show under the page. */
export const showsPlaceBar = (routes: Routes): boolean =>
  routes.length === 0 || (routes.length === 1 && routes[0].kind === "library");
