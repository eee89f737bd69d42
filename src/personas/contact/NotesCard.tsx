/*
 * Lets the user write notes about a contact, in a card with one of three bodies: the editor once
 * the notes are known, else the load error with a way to try again, else a wheel. Known notes are
 * asked for first, so a load error that comes beside them doesn't take the editor away. The card
 * holds no state: the text and its changes go through the contact it is given.
 */
import { StyleSheet, View } from "react-native";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { lettersOf } from "../../words/letters";
import type { Contact } from "./use-contact";

/** What the user wants the app to know of a person. */
export const NotesCard = ({ contact }: { contact: Contact }) => (
  <View style={glowLook.card}>
    <View>
      <View style={styles.row}>
        <Text role="heading" style={glowText.title}>
          About them
        </Text>
        <Text style={glowText.caption}>Context notes</Text>
      </View>
      <Text style={glowText.lede}>Nature, goals, details, or how you want this chat to sound.</Text>
    </View>
    {contact.notes.isKnown ? (
      <NotesEditor notes={contact.notes} />
    ) : contact.loadError ? (
      <ErrorNote error={contact.loadError} onTryAgain={contact.load} />
    ) : (
      <DsLoadingWheel label="Loading notes" />
    )}
  </View>
);

/**
 * Drawn only for known notes, so nobody types over notes that are still loading. Each change goes
 * to notes.type and comes back as notes.draft. The count is of what lettersOf gives, since a
 * string's own length counts 🔥 as 2.
 */
const NotesEditor = ({ notes }: Pick<Contact, "notes">) => (
  <>
    <GlowField
      multiline
      aria-label="About this person"
      placeholder="Write key traits, preferences, or boundaries..."
      focusColor={homeOnGlow.ink}
      value={notes.draft}
      onChangeText={notes.type}
    />
    <View style={styles.row}>
      <GlowButton
        label="✨ Auto-enrich persona"
        aria-label="Auto-enrich persona"
        pressScale={0.97}
      />
      <Text style={glowText.caption}>{lettersOf(notes.draft).length} chars</Text>
    </View>
  </>
);

const styles = StyleSheet.create({
  row: { ...glowLook.wrap, justifyContent: "space-between" },
});
