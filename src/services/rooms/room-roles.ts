// A role is "owner", "admin" or "member", in this spelling, and blank in a room not joined.

/** The server may leave out the role of a room not joined. */
export function hasJoined(role: string | null | undefined): boolean {
  return Boolean(role?.trim());
}

/** Lists of rooms go on with some that the user may join. */
export const joinedOf = <Room extends { role: string }>(rooms: readonly Room[]): Room[] =>
  rooms.filter(({ role }) => hasJoined(role));

export function ownsRoom(role: string): boolean {
  return role === "owner";
}

/** Who may revoke invites and remove members. */
export function mayManageRoom(role: string): boolean {
  return ownsRoom(role) || role === "admin";
}

export type MemberAction = "make-admin" | "make-member" | "make-owner" | "remove";

/** What somebody with `role` may do to a member with `memberRole`, in the order of the buttons. */
export function memberActions(role: string, memberRole: string): MemberAction[] {
  if (ownsRoom(memberRole)) return [];
  const actions: MemberAction[] = [];
  if (ownsRoom(role) && memberRole === "member") actions.push("make-admin");
  if (ownsRoom(role) && memberRole === "admin") actions.push("make-member");
  if (ownsRoom(role)) actions.push("make-owner");
  if (mayManageRoom(role)) actions.push("remove");
  return actions;
}
