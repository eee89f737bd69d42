import { type ImageSourcePropType, StyleSheet, View } from "react-native";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { DsRefreshableScroll } from "../../ui/ds/DsRefreshableScroll";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { Text } from "../../ui/text";
import { ContactError } from "./ContactError";
import { NotesCard } from "./NotesCard";
import { PersonActions } from "./PersonActions";
import { PortraitCard } from "./PortraitCard";
import type { Contact } from "./use-contact";
import { VibeBadge } from "./VibeBadge";

interface ContactPersonalityHubProps {
  contact: Contact;
  photo: ImageSourcePropType;
  onBack: () => void;
  /** For the phone's back button, which leaves the person altogether. */
  onLeave: () => void;
}

/** What somebody is like, and what the user says of them. */
export function ContactPersonalityHub({
  contact,
  photo,
  onBack,
  onLeave,
}: ContactPersonalityHubProps) {
  const { notes, isLoading } = contact;
  const isTyping = useStore(keyboardHeight) > 0;
  const withoutSaving = (go: () => void) => () => {
    notes.leave();
    contact.naming.leave();
    go();
  };
  return (
    <GlowFrame
      onBack={withoutSaving(onLeave)}
      header={
        <GlowHeader
          title={contact.name}
          subtitle={<Text style={styles.subtitle}>Contact & Persona</Text>}
          backPressScale={0.95}
          onBack={withoutSaving(onBack)}
        >
          <VibeBadge />
        </GlowHeader>
      }
    >
      <DsRefreshableScroll onRefresh={contact.pull} contentContainerStyle={glowLook.page}>
        <PortraitCard contact={contact} photo={photo} />
        <PersonActions contact={contact} />
        <NotesCard contact={contact} />
      </DsRefreshableScroll>
      <View style={styles.footer}>
        {/* In sight wherever the page stands: what fails can be pressed far above. */}
        <ContactError error={contact.error} />
        <GlowButton
          large
          tone="bright"
          label={notes.isSaving ? "Saving" : "Save changes"}
          aria-label="Save changes"
          aria-busy={notes.isSaving}
          aria-valuetext={notes.isDirty || isLoading ? undefined : "Saved"}
          icon={notes.isSaving ? undefined : icons.check}
          pressScale={0.99}
          disabled={!notes.isDirty || isLoading || notes.isSaving}
          onPress={notes.save}
        />
        {/* Who types needs its room. */}
        {!isTyping && (
          <GlowButton
            tone="plain"
            label="Generate test reply ✨"
            aria-label="Generate test reply"
            pressScale={0.98}
          />
        )}
      </View>
    </GlowFrame>
  );
}

const styles = StyleSheet.create({
  subtitle: { ...glowText.caption, color: homeOnGlow.ink, flexShrink: 1 },
  footer: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
});
