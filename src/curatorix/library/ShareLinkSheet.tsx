/*
 * Takes a pasted link, completes and checks it, and sends it through `useNewSave`, which also
 * holds the text, the error and the saving state shown here.
 */
import { typedFind } from "../../services/finds/typed-find";
import type { Session } from "../../services/http/session";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { GlowSheet } from "../../ui/glow/GlowSheet";
import { withWholeAddress } from "../../words/web-address";
import { useNewSave } from "./use-new-save";

interface ShareLinkSheetProps {
  session: Session;
  onClose: () => void;
}

/** Keeps a link that the user pastes; KIRU finds the shelf for it. */
export function ShareLinkSheet({ session, onClose }: ShareLinkSheetProps) {
  // No shelf is passed, unlike in the form of an empty shelf.
  const link = useNewSave(session);
  // Clears the text first, so a link given up on isn't kept.
  const close = () => {
    link.type("");
    onClose();
  };
  const share = () => {
    // The address is completed before the check, so the check sees the same text that will be
    // sent. Text without a url in it gets a complaint and stays in the field.
    const whole = withWholeAddress(link.text);
    if (!typedFind(whole).find.url) return link.complain("Paste a link.");
    // `send` takes no text of its own, so the completed address has to be put in place before it
    // is called.
    link.type(whole);
    link.send(onClose);
  };

  return (
    <GlowSheet
      visible
      title="Share a link"
      hint="Paste a link. KIRU ZOLT keeps it on your shelves."
      error={link.error}
      isBusy={link.isSaving}
      onClose={close}
      footer={
        <>
          <GlowButton
            large
            tone="bright"
            label={link.isSaving ? "Sharing" : "Share"}
            aria-label="Share link"
            aria-busy={link.isSaving}
            disabled={link.isSaving || !link.text.trim()}
            onPress={share}
          />
          <GlowButton large label="Close" disabled={link.isSaving} onPress={close} />
        </>
      }
    >
      <GlowField
        autoFocus
        aria-label="Link to share"
        placeholder="https://"
        keyboardType="url"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        editable={!link.isSaving}
        value={link.text}
        onChangeText={link.type}
        onSubmitEditing={share}
      />
    </GlowSheet>
  );
}
