/*
 * Confirms a deletion in two pages of one sheet: the first deletes by way of Google or leads on to
 * the second, which takes an email and a password. Both end in `onDelete`, with a request whose
 * `provider` tells which proof comes with it. The sheet doesn't follow the outcome itself; its
 * parent passes the progress back as `isDeleting` and takes the sheet away.
 */
import { useState } from "react";
import { View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { GlowSheet } from "../../ui/glow/GlowSheet";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import type { DeleteAccountRequest } from "./delete-account-request";
import { settingsStyles } from "./settings-look";

/**
 * The parent mounts the sheet only while it is open, so the page and the typed words start afresh
 * each time.
 */
interface DeleteSheetProps {
  isDeleting: boolean;
  /** A deletion that runs goes on. */
  onClose: () => void;
  /**
   * Gives nothing back to wait for: progress returns through `isDeleting`.
   */
  onDelete: (request: DeleteAccountRequest) => void;
}

/** Asks once more, and by which sign-in the user is known. */
export function DeleteSheet({ isDeleting, onClose, onDelete }: DeleteSheetProps) {
  // Nothing sets this back to false, so the way to the first page is to close the sheet and open
  // it again.
  const [signsInByEmail, setSignsInByEmail] = useState(false);
  const [email, setEmail] = useState("");
  const [password, setPassword] = useState("");

  // Both pages return a `GlowSheet` in the same place, so React keeps the one sheet and changes
  // what it holds.
  if (signsInByEmail) {
    // The email is trimmed and the password is not: three spaces are no email, but a single space
    // is a password and is sent as typed.
    const isFilled = email.trim() !== "" && password !== "";
    return (
      <GlowSheet
        visible
        title="Confirm with email"
        onClose={onClose}
        footer={
          <View style={settingsStyles.pair}>
            <GlowButton large label="Cancel" onPress={onClose} style={settingsStyles.half} />
            <GlowButton
              large
              tone={isFilled && !isDeleting ? "danger" : "quiet"}
              label="Delete forever"
              aria-busy={isDeleting}
              disabled={!isFilled || isDeleting}
              onPress={() => onDelete({ provider: "email", email: email.trim(), password })}
              style={settingsStyles.half}
            />
          </View>
        }
      >
        <Text style={glowText.lede}>
          Re-enter the email and password for this account so we can remove it from sign-in too.
        </Text>
        <GlowField
          aria-label="Email"
          placeholder="Email"
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          focusColor={homeOnGlow.ink}
          value={email}
          onChangeText={setEmail}
        />
        <GlowField
          aria-label="Password"
          placeholder="Password"
          secureTextEntry
          focusColor={homeOnGlow.ink}
          value={password}
          onChangeText={setPassword}
        />
      </GlowSheet>
    );
  }

  // A running deletion disables the delete button of either page, as both look at `isDeleting`.
  // Switching pages therefore can't start a second one.
  return (
    <GlowSheet
      visible
      title="Delete account?"
      onClose={onClose}
      footer={
        <>
          <GlowButton large label="Keep account" onPress={onClose} />
          <GlowButton
            large
            tone="danger"
            label="Delete with Google"
            aria-busy={isDeleting}
            disabled={isDeleting}
            onPress={() => onDelete({ provider: "google" })}
          />
          <GlowButton
            large
            tone="plain"
            label="I used email"
            onPress={() => setSignsInByEmail(true)}
          />
        </>
      }
    >
      <Text style={glowText.lede}>
        Removes your cloud profile, chats we stored for suggestions, and signs you out. This cannot
        be undone.
      </Text>
    </GlowSheet>
  );
}
