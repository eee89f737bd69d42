import type { NoticeItem } from "./notice-item";

/** The small line above the title. */
export function noticeHeading({ sort, unread }: NoticeItem): string {
  if (sort === "note") return unread > 0 ? "New note" : "Archived Note";
  return HEADINGS[sort];
}

const HEADINGS = {
  invite: "Invite",
  request: "Friend request",
  accept: "Friend",
  share: "Share",
  live: "Room activity",
};

/** What the card's first button says. */
export function noticeAction({ sort, unread }: NoticeItem): string {
  if (sort === "note") return unread > 0 ? "View update" : "View note";
  return ACTIONS[sort];
}

const ACTIONS = {
  invite: "Accept & join",
  request: "View request",
  accept: "See friend",
  share: "View",
  live: "Listen in",
};

/** The title in three parts, of which the middle one stands out. */
export function noticeTitle(item: NoticeItem): [before: string, name: string, after: string] {
  const { sort, name, unread } = item;
  if (sort === "invite") return ["You're invited to ", name, ""];
  if (sort === "live") return ["", `New activity in ${name}`, ""];
  if (item.from === "friend" && sort !== "note") return ["", name, ` ${item.event}`];
  if (unread < 1) return ["", name, ""];
  return ["", name, unread === 1 ? " has 1 new update" : ` has ${unread} new updates`];
}
