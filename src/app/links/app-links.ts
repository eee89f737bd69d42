/** Links that lead to a place in the app: notices carry them, and other apps can open them. */

/** Something of Vazuva Vive. */
export interface ZoneOpen {
  tab: "profile" | "fights";
  /** Of a fight, as notices call its id; "" leads to the list of them. */
  zoneId: string;
}

/** Something of the user's friends or finds. */
export type FriendOpen =
  | { kind: "profile"; userId: string }
  | { kind: "friends"; tab: "friends" | "requests" }
  | { kind: "find"; findId: string }
  | { kind: "curatorix" };

const linkTo = (place: string, id: string) =>
  id.trim() && `kiru://${place}/${encodeURIComponent(id.trim())}`;

export const roomOpenAppLink = (roomId: string) => linkTo("room", roomId);
export const findOpenAppLink = (findId: string) => linkTo("find", findId);
export const friendProfileAppLink = (userId: string) => linkTo("friends/user", userId);
export const curatorixOpenAppLink = () => "kiru://curatorix";

export const friendsOpenAppLink = (tab: string) =>
  tab === "requests" ? "kiru://friends/requests" : "kiru://friends";

export const zoneOpenAppLink = (tab: ZoneOpen["tab"] = "profile", zoneId = "") =>
  (tab === "fights" && linkTo("zone/fights", zoneId)) || `kiru://zone/${tab}`;

export function friendOpenAppLink(open: FriendOpen): string {
  switch (open.kind) {
    case "profile":
      return friendProfileAppLink(open.userId);
    case "friends":
      return friendsOpenAppLink(open.tab);
    case "find":
      return findOpenAppLink(open.findId);
    case "curatorix":
      return curatorixOpenAppLink();
  }
}
