/*
 * Gathers the parts of the rooms API into one set of routes. Each part is built with the same
 * world, and the order of the list decides which part is asked first when two patterns fit a path.
 */
import { createRoutes, type Routes } from "../http";
import type { World } from "../world";
import { collectionRoutes } from "./collections";
import { commentRoutes } from "./comments";
import { friendInviteRoutes } from "./friend-invites";
import { inviteRoutes } from "./invites";
import { roomListRoutes } from "./lists";
import { memberRoutes } from "./members";
import { newRoomRoutes } from "./new-rooms";
import { noticeRoutes } from "./notices";
import { oneRoomRoutes } from "./one-room";
import { postRoutes } from "./posts";
import { safetyRoutes } from "./safety";

/** Fixed paths stand first: "/:id" would take them. */
const ROUTES = [
  roomListRoutes,
  newRoomRoutes,
  noticeRoutes,
  safetyRoutes,
  friendInviteRoutes,
  inviteRoutes,
  postRoutes,
  commentRoutes,
  oneRoomRoutes,
  memberRoutes,
  collectionRoutes,
];

export function roomRoutes(world: World): Routes {
  const routes = createRoutes();
  // All parts share this prefix, so their own paths are relative to it: "/reports" answers at
  // "/finds/rooms/reports".
  for (const part of ROUTES) routes.route("/finds/rooms", part(world));
  return routes;
}
