/*
 * Asks for confirmation before a shelf is deleted along with the saves on it. The saves are looked
 * up as the question opens: their number is shown first, and the button waits until the ids are
 * there too. A press hands the parent a function that does the deleting. That function reads the
 * shelf again first, so a save the user wasn't asked about stops the delete and brings up a new
 * question.
 */
import { removeOrLook } from "../../services/answer-or-look";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import type { ServerKey } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { countOf } from "../../words/count-of";
import { lookForShelf, savesOn } from "../library/shelf-now";
import { deleteShelf } from "../library/shelves-client";

interface DeleteShelfProps {
  session: Session;
  shelf: string;
  isDeleting: boolean;
  onDelete: (remove: () => Promise<void>) => void;
}

/** What the question is about. */
interface AskedSaves {
  count: number;
  /** Missing while they are on their way. */
  ids?: readonly string[];
}

/** Asks whether a shelf may go with all that is on it by now, whatever this phone knew of it. */
export function DeleteShelf({ session, shelf, isDeleting, onDelete }: DeleteShelfProps) {
  const queryKey: ServerKey = [session.deviceKey, "saves to delete", shelf];
  const { answer, error, reload } = useAnswer<AskedSaves | null>({
    queryKey,
    gcTime: 0,
    async ask(show) {
      const ids = await savesOn(session, shelf, (count) => show({ count }));
      return ids && { count: ids.length, ids };
    },
    failed: "Could not look at the collection",
  });
  // A null answer counts as known, a bare count doesn't: without ids removeTold couldn't tell new
  // saves from old ones. Once the answer is known, a later error no longer replaces the question.
  const isKnown = answer === null || answer?.ids !== undefined;
  if (error && !isKnown) return <ErrorNote error={error} onTryAgain={reload} />;
  if (answer === undefined) return <DsLoadingWheel label="Counting the saves" />;

  async function removeTold(): Promise<void> {
    const now = await savesOn(session, shelf);
    const asked = new Set(answer?.ids);
    // Asked about a and b, finding a and c stops here because of c; finding a alone goes on, as
    // fewer saves than announced do no harm.
    if (answer && now?.some((id) => !asked.has(id))) {
      await reload();
      throw new ApiError(409, "More has been saved here meanwhile.");
    }
    await deleteShelf(session, shelf);
  }
  const removeOnce = () => removeOrLook(removeTold, () => lookForShelf(session, shelf));

  return (
    <>
      <Text style={glowText.line}>{question(shelf, answer?.count)}</Text>
      <GlowButton
        // With more to delete it asks something else.
        key={answer?.ids?.join()}
        large
        tone="danger"
        label={isDeleting ? "Deleting" : "Delete"}
        aria-label="Delete collection"
        disabled={isDeleting || !isKnown}
        onPress={() => onDelete(removeOnce)}
      />
    </>
  );
}

/** Without a number nobody knows how many there are. */
function question(shelf: string, saves?: number): string {
  // Zero and undefined must stay apart: 0 says the shelf is empty, undefined falls through to "the
  // saves" without a number.
  if (saves === 0) return `Delete ${shelf}. There is nothing in it.`;
  return `Delete ${shelf} and the ${saves ? countOf(saves, "save") : "saves"} in it.`;
}
