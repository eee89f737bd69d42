import { ScrollView, StyleSheet, View } from "react-native";
import { WriterHeader } from "../../ui/glow/GlowHeader";
import { WriterPage } from "../../ui/glow/GlowPage";
import { writerLook } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { ChoiceCard } from "./ChoiceCard";
import { RewriteMenu } from "./RewriteMenu";
import { choiceLayout, choicesFor, type StyledFace } from "./style-choices";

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
  const choices = choicesFor(face);
  return (
    <WriterPage onBack={onBack} header={<WriterHeader {...TITLES[face]} onBack={onBack} />}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" style={writerLook.label}>
          Style
        </Text>
        {choiceLayout(face) === "menu" ? (
          <RewriteMenu choices={choices} onPick={onPick} />
        ) : (
          <View style={styles.grid}>
            {choices.map((choice) => (
              <ChoiceCard key={choice.id} item={choice} onPress={() => onPick(choice.id)} />
            ))}
          </View>
        )}
      </ScrollView>
    </WriterPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, paddingHorizontal: 20, paddingTop: 12, paddingBottom: 32 },
  grid: { flexDirection: "row", flexWrap: "wrap", gap: 12 },
});
