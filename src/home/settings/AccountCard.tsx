/*
 * Shows a log-out row and a delete row, and both ask again before they call their callback. The
 * deletion's `useSave` lives in the card and not in the sheet, so its progress and its error
 * outlast a sheet that is closed midway. The log-out row keeps a `useSave` of its own, so neither
 * action makes the other one busy.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSave } from "../../services/use-save";
import { CalmButton } from "../../ui/CalmButton";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { NewsText } from "../../ui/NewsText";
import { Text } from "../../ui/text";
import { DeleteSheet } from "./DeleteSheet";
import type { DeleteAccountRequest } from "./delete-account-request";
import { RowFace } from "./RowFace";
import { settingsLook, settingsStyles } from "./settings-look";

/**
 * The busy states last as long as these promises: one that never settles keeps its buttons
 * disabled.
 */
export interface AccountCardProps {
  /** A slow server holds it up for some time. */
  onLogout: () => Promise<void>;
  /** Fails with what the user is to read. */
  onDeleteAccount: (request: DeleteAccountRequest) => Promise<void>;
}

/** The two ways out of the account. */
export function AccountCard({ onLogout, onDeleteAccount }: AccountCardProps) {
  const [isSheetOpen, setSheetOpen] = useState(false);
  const deletion = useSave("Could not delete. Try again.");

  const closeSheet = () => setSheetOpen(false);
  const deleteAccount = async (request: DeleteAccountRequest) => {
    // The sheet stays up until the save is over, unless the user closes it first; closing it twice
    // changes nothing. The row below is disabled meanwhile, so this late close can't hit a sheet
    // that was opened anew.
    await deletion.save(() => onDeleteAccount(request));
    closeSheet();
  };
  const openSheet = () => {
    // Clears the words of the last failure, which would otherwise stand over the new attempt.
    deletion.complain("");
    setSheetOpen(true);
  };
  // The error stands outside the sheet, so it can be read once the sheet has closed.
  return (
    <View style={settingsStyles.card}>
      <NewsText role="alert" style={styles.error}>
        {deletion.error}
      </NewsText>
      <LogOutRow onLogout={onLogout} />
      <CalmButton
        aria-label="Delete account"
        aria-busy={deletion.isSaving}
        disabled={deletion.isSaving}
        onPress={openSheet}
        style={settingsStyles.divided}
      >
        <RowFace
          mark="✕"
          title={deletion.isSaving ? "Deleting" : "Delete account"}
          hint="removes this account"
        />
      </CalmButton>
      {isSheetOpen && (
        <DeleteSheet isDeleting={deletion.isSaving} onClose={closeSheet} onDelete={deleteAccount} />
      )}
    </View>
  );
}

/** Asks in its own place before it lets go. */
function LogOutRow({ onLogout }: Pick<AccountCardProps, "onLogout">) {
  const [isAsking, setAsking] = useState(false);
  // A failure needs no words: the question is still there.
  const leaving = useSave("");
  // The first press only swaps the row for the question; `onLogout` is reached from the second
  // step alone.
  if (!isAsking) {
    return (
      <CalmButton aria-label="Log out. Sign out of this account" onPress={() => setAsking(true)}>
        <RowFace mark="👋" title="Log out" hint="sign out of this account">
          <Text style={styles.leave}>leave</Text>
        </RowFace>
      </CalmButton>
    );
  }
  // Both buttons are disabled while the log-out runs, so it can't be started twice, nor dismissed
  // with "Stay" when it is already under way.
  return (
    <View style={styles.question}>
      <NewsText role="status" style={glowText.rowTitle}>
        Log out?
      </NewsText>
      <Text style={glowText.lede}>You can hop back in whenever.</Text>
      <View style={settingsStyles.pair}>
        <GlowButton
          label="Stay"
          aria-label="Stay signed in"
          disabled={leaving.isSaving}
          onPress={() => setAsking(false)}
          style={settingsStyles.half}
        />
        <GlowButton
          tone="bright"
          label="leave"
          aria-label="Confirm leave"
          aria-busy={leaving.isSaving}
          disabled={leaving.isSaving}
          onPress={() => leaving.save(onLogout)}
          style={settingsStyles.half}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On plates of their own: the colour is hard to read on the card.
  error: { ...glowLook.plate, ...glowText.label, marginVertical: 8, color: settingsLook.rose },
  leave: { ...glowLook.plate, ...glowText.label, alignSelf: "center", color: settingsLook.rose },
  question: { gap: 8, paddingVertical: 12 },
});
