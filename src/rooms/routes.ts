/** A page of the rooms area. */
export type RoomsRoute =
  | { kind: "rooms" }
  | { kind: "room"; id: string }
  | { kind: "chats" }
  | { kind: "compose" }
  | { kind: "pick" }
  | { kind: "search" }
  /** Without a zone, the user is about to open a new one. */
  | { kind: "zone"; roomId: string; zoneId?: string };

/** The pages that back returns to, and at the end the one that shows. There is always one. */
export type RoomsRoutes = readonly RoomsRoute[];

export const HUB: RoomsRoute = { kind: "rooms" };

/** What the rooms area is opened for. */
export interface RoomsStart {
  /** What shows first: the rooms, the form for a new one, the chats, or the rooms asking where to play. */
  start?: "rooms" | "compose" | "live" | "quick";
  startRoomId?: string;
  /** A link or text that holds the token of an invite. */
  startInvite?: string;
  /** Of the user's finds: the new room is proposed from it. */
  startTag?: string;
  /** When a link or a notice asked for the room or the invite: each leads there anew. */
  askedAt?: number;
}

export function firstRoute({ start, startRoomId, startTag }: RoomsStart): RoomsRoute {
  if (start === "compose" || startTag) return { kind: "compose" };
  if (start === "live") return { kind: "chats" };
  return startRoomId ? { kind: "room", id: startRoomId } : HUB;
}

export function topOf(routes: RoomsRoutes): RoomsRoute {
  return routes.at(-1) ?? HUB;
}

export const showsHub = (routes: RoomsRoutes): boolean => topOf(routes).kind === "rooms";

export function showsRoom(routes: RoomsRoutes, roomId: string): boolean {
  const top = topOf(routes);
  return top.kind === "room" && top.id === roomId;
}

/** The page below, if there is one. */
export const goBack = (routes: RoomsRoutes): RoomsRoutes =>
  routes.length > 1 ? routes.slice(0, -1) : routes;

/** Pages that only serve others go once something is found or chosen on them. */
export const without = (routes: RoomsRoutes, kind: "pick" | "search"): RoomsRoutes =>
  routes.filter((route) => route.kind !== kind);

/** A new zone can be moved to another room before it opens. */
export function moveZone(routes: RoomsRoutes, roomId: string): RoomsRoutes {
  const top = topOf(routes);
  return top.kind === "zone" ? [...routes.slice(0, -1), { ...top, roomId }] : routes;
}

/** Whether the app's place bar may show under the page. */
export const showsPlaceBar = (routes: RoomsRoutes): boolean =>
  routes.length === 1 && showsHub(routes);

/** What is drawn, the newest last: a list keeps its place under what was opened from it. */
export const drawnPages = (routes: RoomsRoutes): RoomsRoutes =>
  routes.filter(({ kind }, at) => at === routes.length - 1 || kind === "rooms" || kind === "chats");

/** Names what a page shows. */
export function routeKey(route: RoomsRoute): string {
  switch (route.kind) {
    case "room":
      return `room:${route.id}`;
    case "zone":
      return `zone:${route.roomId}:${route.zoneId ?? "new"}`;
    default:
      return route.kind;
  }
}

/** Whose arrival is shown with a motion: search and picker have their own. */
export const movingPage = (routes: RoomsRoutes): RoomsRoute =>
  topOf(without(without(routes, "pick"), "search"));
