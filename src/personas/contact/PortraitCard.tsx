/*
 * Sums up a contact in a card: a ringed photo, a short text, a signature and a row of trait chips.
 * Text and traits are both worked out on every render from the same merged record, so they can't
 * disagree about what is known. That record takes the draft of the notes, which makes the card
 * change before anything is saved. Each chip finds its own colours from its tone and the current
 * theme.
 */
import { type ImageSourcePropType, StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { useDsTheme } from "../../ui/look/theme";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { CardHead } from "./CardHead";
import { ContactPhoto } from "./ContactPhoto";
import { compiledPersonality } from "./compiled-personality";
import { resolvePersonalityLook, vibeTraitStyle } from "./personality-look";
import type { Contact } from "./use-contact";
import { type VibeTrait, vibeTraitsFromPersona } from "./vibe-traits";

interface PortraitCardProps {
  contact: Contact;
  photo: ImageSourcePropType;
}

/** A person in a few words, which follow the notes as the user types. */
export function PortraitCard({ contact: { name, thread, notes }, photo }: PortraitCardProps) {
  // The order matters: name and draft come after the thread, so they replace fields of the same
  // name in it.
  const known = { ...thread, name, instructions: notes.draft };
  // Signs with what stands before the first white space: "Big Sis" gives "Big", and a name without
  // a space stays whole.
  const [firstWord] = name.split(/\s/);
  return (
    <View style={glowLook.card}>
      <CardHead title="Personality & Tone" tag="Live AI Model" />
      <View style={styles.portrait}>
        <View>
          <ContactPhoto source={photo} name={name} size={96} ring={homeLook.sun} />
          <View style={styles.dot} />
        </View>
        <Text style={styles.words}>
          {compiledPersonality(known) ||
            "Nothing compiled yet. It fills in from this chat and from what you add below."}
        </Text>
        <View style={styles.rule} />
        <Text style={styles.signature}>— {firstWord}</Text>
      </View>
      <View style={styles.traits}>
        {vibeTraitsFromPersona(known).map((trait) => (
          <TraitChip key={trait.label} {...trait} />
        ))}
      </View>
    </View>
  );
}

/**
 * The list uses the label as the key, so two traits in one list need different labels.
 */
function TraitChip({ emoji, label, tone }: VibeTrait) {
  // The theme picks the palette, then the tone picks three colours from it.
  const { bg, fg, border } = vibeTraitStyle(tone, resolvePersonalityLook(useDsTheme().appearance));
  return (
    <View style={[styles.trait, { backgroundColor: bg, borderColor: border }]}>
      <Text style={[glowText.label, { color: fg }]}>
        {emoji} {label}
      </Text>
    </View>
  );
}

/**
 * The dot is placed absolutely within the view that wraps the photo, so its 8 from the end and the
 * bottom count from the ring's box, not from the card. Its radius of 8 is half of 16, which makes
 * it round.
 */
const styles = StyleSheet.create({
  portrait: { alignItems: "center", gap: 12 },
  dot: {
    position: "absolute",
    end: 8,
    bottom: 8,
    width: 16,
    height: 16,
    borderWidth: 2,
    borderRadius: 8,
    borderColor: homeOnGlow.plate,
    backgroundColor: homeLook.emerald,
  },
  // A link in the notes breaks, in a browser too.
  words: { ...glowText.line, maxWidth: "100%", textAlign: "center" },
  rule: { width: 32, height: 1, backgroundColor: homeOnGlow.muted },
  signature: { ...glowText.lede, ...italicFace(), maxWidth: "100%" },
  traits: {
    ...glowLook.wrap,
    justifyContent: "center",
    paddingTop: 14,
    borderTopWidth: 1,
    borderStyle: "dashed",
    borderColor: homeOnGlow.chipLine,
  },
  trait: { paddingHorizontal: 12, paddingVertical: 6, borderWidth: 1, borderRadius: 999 },
});
