import { StyleSheet, View } from "react-native";
import { useBoard } from "../../ui/board/board-theme";
import { geometry } from "../../ui/look/metrics";
import { typography } from "../../ui/look/typography";
import { Text } from "../../ui/text";
import type { QuestionScene } from "./grant-scenes";

export function QuestionSketch({ title, body }: QuestionScene) {
  const board = useBoard();
  return (
    <>
      <Text style={[typography.titleLarge, styles.text, { color: board.ink }]}>{title}</Text>
      <Text style={[typography.bodyMedium, styles.text, { color: board.muted }]}>{body}</Text>
      <View style={styles.answers}>
        <View style={[styles.answer, { borderColor: board.line }]}>
          <Text style={[typography.labelMedium, { color: board.ink }]}>Don't allow</Text>
        </View>
        <View style={[styles.answer, { borderColor: board.ink, backgroundColor: board.ink }]}>
          <Text style={[typography.labelMedium, { color: board.page }]}>Allow</Text>
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: "center" },
  answers: { flexDirection: "row", gap: 10, paddingTop: 8 },
  answer: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    minHeight: 40,
    borderWidth: 1,
    borderRadius: geometry.buttonRadius,
  },
});
