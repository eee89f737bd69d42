export type FriendsTab = "friends" | "search" | "requests";

/** What the top of the screen says. */
export const HEADS = {
  friends: {
    title: "Friends",
    signature: "your circle",
    text: "People you already share a friendship with.",
  },
  search: {
    title: "Friends",
    signature: "find someone",
    text: "Search by @username or name.",
  },
  requests: {
    title: "Friends",
    signature: "asks waiting",
    text: "Incoming asks and the ones you already sent.",
  },
  profile: {
    title: "Profile",
    signature: "how you connect",
    text: "Accept, remove, or send a request from this card.",
  },
};
