/*
 * Lets the user choose a style for one of three tools and hands its id to the caller. The face
 * decides both the heading and the list of choices. Rewrite shows them as rows of one menu, the
 * other two as a grid of cards. In the menu one mark moves from row to row, while each card keeps
 * its own.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { GlowPage } from "../../ui/glow/GlowPage";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { useWriterFonts } from "../writer-fonts";
import { ChoiceCard } from "./ChoiceCard";
import { RewriteMenu } from "./RewriteMenu";
import { STYLE_CHOICES, type StyledFace } from "./style-choices";

/**
 * Spread into the page as its props. The record type makes a new face fail to compile until it has
 * an entry here.
 */
const TITLES: Record<StyledFace, { title: string; signature: string }> = {
  rewrite: { title: "Rewrite", signature: "energy" },
  rephrase: { title: "Rephrase", signature: "again" },
  humanize: { title: "Humanize", signature: "human" },
};

interface WriterChoiceScreenProps {
  face: StyledFace;
  onBack: () => void;
  onPick: (id: string) => void;
}

/** Asks for the style before the tool opens. */
export function WriterChoiceScreen({ face, onBack, onPick }: WriterChoiceScreenProps) {
  const choices = STYLE_CHOICES[face];
  useWriterFonts();
  return (
    <GlowPage {...TITLES[face]} onBack={onBack}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" style={[glowText.label, glowLook.tag]}>
          Style
        </Text>
        {face === "rewrite" ? (
          <RewriteMenu choices={choices} onPick={onPick} />
        ) : (
          <View style={styles.grid}>
            {choices.map((choice) => (
              <ChoiceCard key={choice.id} item={choice} onPress={() => onPick(choice.id)} />
            ))}
          </View>
        )}
      </ScrollView>
    </GlowPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, paddingHorizontal: 20, paddingTop: 12, paddingBottom: 32 },
  grid: { flexDirection: "row", flexWrap: "wrap", gap: 12 },
});
