/** What the user has reported, and whom they have blocked, since the app began. */
export interface Hidden {
  messageIds: readonly string[];
  authorIds: readonly string[];
}

export const NOTHING_HIDDEN: Hidden = { messageIds: [], authorIds: [] };

/** Posts or replies without the hidden ones, also when the server sends those once more. */
export const withoutHidden = <Message extends { id: string; author_id: string }>(
  messages: readonly Message[],
  { messageIds, authorIds }: Hidden,
): Message[] =>
  messages.filter(
    ({ id, author_id }) => !messageIds.includes(id) && !authorIds.includes(author_id),
  );
