import { StyleSheet, View } from "react-native";
import type { GrantKind } from "../../services/grants/grants";
import { useBoard } from "../../ui/board/board-theme";
import { geometry } from "../../ui/look/metrics";
import { KeyboardStatusView } from "../keyboard-picture/KeyboardStatusView";
import { GRANT_SCENES } from "./grant-scenes";
import { QuestionSketch } from "./QuestionSketch";
import { SettingsSketch } from "./SettingsSketch";

interface GrantTutorialSketchProps {
  grant: GrantKind;
  caption: string;
}

/** A still picture of what the user is about to meet, told to screen readers by its caption alone. */
export function GrantTutorialSketch({ grant, caption }: GrantTutorialSketchProps) {
  const board = useBoard();
  const scene = GRANT_SCENES[grant];
  if (!scene) return <KeyboardStatusView caption={caption} />;

  return (
    <View
      accessible
      role="img"
      aria-label={caption}
      style={[styles.stage, { backgroundColor: board.wash }]}
    >
      <View
        aria-hidden
        style={[styles.phone, { backgroundColor: board.card, borderColor: board.line }]}
      >
        <View style={[styles.speaker, { backgroundColor: board.line }]} />
        {scene.kind === "list" ? <SettingsSketch {...scene} /> : <QuestionSketch {...scene} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: "center", padding: 20, borderRadius: geometry.cardRadius },
  phone: {
    alignSelf: "stretch",
    gap: 12,
    paddingTop: 12,
    paddingBottom: 28,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderRadius: 32,
  },
  speaker: {
    alignSelf: "center",
    width: 56,
    height: 6,
    marginBottom: 8,
    borderRadius: geometry.roundRadius,
  },
});
