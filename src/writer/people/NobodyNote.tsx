import { EmptyNote } from "../../ui/glow/EmptyNote";
import { GlowButton } from "../../ui/glow/GlowButton";

export const NOBODY_FOUND = "Nobody in that search";

/** For a search without a match, or for want of anybody to show. */
export const NobodyNote = ({ onClearSearch }: { onClearSearch: (() => void) | null }) =>
  onClearSearch ? (
    <EmptyNote title={NOBODY_FOUND}>
      <GlowButton label="Clear" aria-label="Clear search" onPress={onClearSearch} />
    </EmptyNote>
  ) : (
    <EmptyNote
      title="Drop a reply anywhere."
      text="Tap Suggest on the keyboard. People you write with show up here."
    />
  );
