/** What a search looks through. "collectionItems" needs a room and one of its collections. */
export type SearchSource = "rooms" | "collections" | "chats" | "finds" | "collectionItems";
