import { StyleSheet, View } from "react-native";
import { BoardButton } from "../../ui/board/BoardButton";
import { BoardSection } from "../../ui/board/BoardSection";
import { useBoard } from "../../ui/board/board-theme";
import { Text } from "../../ui/text";
import { typography } from "../../ui/typography";
import type { PersonaStepResult } from "../wizard-sequencer";
import type { PersonaSettings } from "../wizard-step";

interface PersonaStepProps {
  persona: PersonaSettings;
  skippable?: boolean;
  onFinished: (result: PersonaStepResult) => void;
  onSkip?: () => void;
}

/**
 * NOT BUILT YET. It stands where the interview and the form of the user's persona will be, and only
 * leads on: nothing is asked and nothing is saved, so the server still knows no persona afterwards.
 */
export function PersonaStep({ onFinished }: PersonaStepProps) {
  const { ink } = useBoard();
  return (
    <View style={styles.page}>
      <BoardSection title="Your persona">
        <Text style={[typography.bodyLarge, { color: ink }]}>
          This part of the app isn't built yet.
        </Text>
        <BoardButton label="Continue" onPress={() => onFinished({})} />
      </BoardSection>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: "center" } });
