/*
 * Offers what can be done with a whole shelf in a sheet of three steps: a list of actions, a form
 * for a new name and the question before deleting. The step is state kept here, and it also picks
 * the wording for a failure without a reason. Changes to the shelf run through one helper, which
 * awaits the server, then updates the library shown on the device and closes the sheet. While one
 * is running, the buttons are disabled and the sheet is busy.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { answerOrAgain, answerOrLook } from "../../services/answer-or-look";
import { listFinds } from "../../services/finds/finds-client";
import { isSameShelf, shelfName } from "../../services/finds/shelf-name";
import { showShared } from "../../services/finds/show-find";
import type { Session } from "../../services/http/session";
import { tellDone } from "../../services/tell-done";
import { useSave } from "../../services/use-save";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { GlowSheet } from "../../ui/glow/GlowSheet";
import { isolated } from "../../words/isolated";
import { renameShelf, setShelfFriendVisibility } from "../library/shelves-client";
import { showShelfNamed } from "../use-library";
import { DeleteShelf } from "./DeleteShelf";

interface CollectionMenuProps {
  session: Session;
  /**
   * The name is also what the server knows the shelf by, so it must be the current one, spelled
   * exactly.
   */
  shelf: string;
  onShareWithFriend: () => void;
  onClose: () => void;
}

/** What each step of the menu says when it has failed without a reason. */
const FAILED = {
  actions: "Could not update",
  rename: "Could not rename",
  delete: "Could not delete",
};

/** What can be done with a whole shelf. */
export function CollectionMenu({ session, shelf, ...leave }: CollectionMenuProps) {
  const [step, setStep] = useState<keyof typeof FAILED>("actions");
  // Kept above the steps, so a name half written is still there after going back and returning to
  // the form.
  const [name, setName] = useState(shelf);
  const { isSaving, error, complain, save } = useSave(FAILED[step]);

  // A complaint belongs to the step it arose in, so it is cleared before the next one shows.
  const turnTo = (next: typeof step) => {
    complain("");
    setStep(next);
  };
  // The name to show afterwards is the old one unless a caller gives another: a new name after
  // renaming, "" after deleting, which takes the shelf out of the library.
  const change = (make: () => Promise<unknown>, nameNow = shelf) =>
    void save(async () => {
      await make();
      // Runs after make has succeeded. If make throws, the library stays as it was and the sheet
      // stays open with the error.
      showShelfNamed(session, shelf, nameNow);
    }, leave.onClose);
  const rename = () => {
    // The cleaned name is what gets sent and shown: " Ferns   and moss " becomes "Ferns and moss".
    // If nothing is left of it, there is a complaint and no request.
    const newName = shelfName(name);
    if (newName) change(() => renameOnce(session, shelf, newName), newName);
    else complain("Write a name");
  };

  // Functions rather than elements, so just the step in view is built.
  const steps: Record<typeof step, () => ReactNode> = {
    actions: () => (
      <>
        <GlowButton large label="Edit name" disabled={isSaving} onPress={() => turnTo("rename")} />
        <GlowButton
          large
          label="Share with friend"
          aria-label="Share shelf with a friend"
          disabled={isSaving}
          onPress={leave.onShareWithFriend}
        />
        <GlowButton
          large
          label={isSaving ? "Saving" : "Visible to friends"}
          aria-label="Make shelf visible to friends"
          disabled={isSaving}
          onPress={() =>
            change(async () => {
              // Sets the value to true instead of switching it over, so doing it twice ends in the
              // same state.
              await answerOrAgain(() => setShelfFriendVisibility(session, shelf, true));
              // Reached only after the server has agreed; finds of this shelf are then marked on
              // the device without a reload.
              showShared(session, ({ category }) => category === shelf);
              tellDone(session, `${isolated(shelf)} is visible to friends`);
            })
          }
        />
        <GlowButton
          large
          label="Delete"
          aria-label="Delete collection"
          disabled={isSaving}
          onPress={() => turnTo("delete")}
        />
      </>
    ),
    rename: () => (
      <>
        <GlowField
          autoFocus
          aria-label="Collection name"
          placeholder="Collection name"
          returnKeyType="done"
          value={name}
          onChangeText={(text) => {
            // The complaint was about the text as it stood, so it goes with the first change to
            // it.
            complain("");
            setName(text);
          }}
          onSubmitEditing={rename}
        />
        <GlowButton
          large
          tone="bright"
          label={isSaving ? "Saving" : "Save name"}
          disabled={isSaving}
          onPress={rename}
        />
      </>
    ),
    // DeleteShelf asks the question and hands over the function that deletes; running it through
    // change gives it the same error handling and closing as the other changes.
    delete: () => (
      <DeleteShelf
        session={session}
        shelf={shelf}
        isDeleting={isSaving}
        onDelete={(remove) => change(remove, "")}
      />
    ),
  };

  // The key on the inner View makes React mount the content anew for each step, so a button of one
  // step isn't reused with its inner state for a button of the next.
  return (
    <GlowSheet
      visible
      title={shelf}
      error={error}
      isBusy={isSaving}
      onClose={leave.onClose}
      footer={
        <GlowButton
          large
          label={step === "actions" ? "Close" : "Back"}
          disabled={isSaving}
          onPress={step === "actions" ? leave.onClose : () => turnTo("actions")}
        />
      }
    >
      <View key={step} style={styles.step}>
        {steps[step]()}
      </View>
    </GlowSheet>
  );
}

/** Without a good answer, the shelves tell whether one of them has the new name by now, and none the old. */
async function renameOnce(session: Session, shelf: string, newName: string): Promise<void> {
  await answerOrLook(
    () => renameShelf(session, shelf, newName),
    async () => {
      // Not every server sums up its shelves.
      const { shelves, items } = await listFinds(session);
      // Names are gathered from the finds as well as from the summary, so a server without
      // summaries can still give an answer if the shelf has finds in the list.
      const names = [...shelves, ...items].map(({ category }) => category);
      const isThere = names.some((name) => isSameShelf(name, newName));
      // Renaming "Food" to "Meals": with only "Meals" there the result is true, with both there it
      // is null, as the old name hasn't gone. If the name didn't change, its being there is
      // enough. A plain false becomes null, which stands for not confirmed.
      return (isThere && (newName === shelf || !names.includes(shelf))) || null;
    },
  );
}

const styles = StyleSheet.create({ step: { gap: 12 } });
