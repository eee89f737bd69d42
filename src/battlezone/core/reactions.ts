/** In the order in which they are shown. */
const REACTION_KINDS = ["heart", "fire", "clap", "laugh"] as const;
export type ReactionKind = (typeof REACTION_KINDS)[number];

export interface PostReaction {
  kind: ReactionKind;
  count: number;
  mine: boolean;
}

/** One of each kind, without those that nobody has given. */
export const orderedReactions = (
  reactions: readonly (Omit<PostReaction, "kind"> & { kind: string })[],
): PostReaction[] =>
  REACTION_KINDS.flatMap((kind) => {
    const given = reactions.find((reaction) => reaction.kind === kind && reaction.count > 0);
    return given ? [{ ...given, kind }] : [];
  });

/** The reactions to a post once the user has given one more, or taken it back. */
export function toggleReaction(
  { reactions }: { reactions: readonly PostReaction[] },
  kind: ReactionKind,
): PostReaction[] {
  const { count, mine } = reactions.find((given) => given.kind === kind) ?? {
    count: 0,
    mine: false,
  };
  const toggled = { kind, count: mine ? count - 1 : count + 1, mine: !mine };
  return orderedReactions([toggled, ...reactions.filter((given) => given.kind !== kind)]);
}
