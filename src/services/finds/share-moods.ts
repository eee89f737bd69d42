/** What people save something for. */
export const SHARE_MOODS = [
  { id: "inspo", label: "Inspo", emoji: "⚡" },
  { id: "reference", label: "Reference", emoji: "📌" },
  { id: "later", label: "Read later", emoji: "🍝" },
];
