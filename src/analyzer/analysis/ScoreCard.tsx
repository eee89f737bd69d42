import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { PartTools } from "./PartTools";
import { type RoastScores, scoreLines } from "./roast-scores";

interface ScoreCardProps extends Omit<ComponentProps<typeof PartTools>, "name" | "copyLabel"> {
  roast: RoastScores;
}

const shown = (score: number, outOf: string) => (score > 0 ? `${score}${outOf}` : "—");

export function ScoreCard({ roast, ...tools }: ScoreCardProps) {
  return (
    <View style={glowLook.card}>
      <View style={glowLook.wrap}>
        <Text role="heading" style={glowText.title}>
          Score
        </Text>
        <PartTools {...tools} name="score" copyLabel="Copy score" />
      </View>
      <View accessible aria-label={scoreLines(roast).join(". ")} style={styles.scores}>
        <View>
          <Text style={styles.viral}>{shown(roast.viral, "")}</Text>
          <Text style={glowText.caption}>out of 100</Text>
        </View>
        <View style={styles.parts}>
          {roast.parts.map(({ name, score }) => (
            <View key={name} style={styles.part}>
              <Text style={glowText.caption}>{name}</Text>
              <Text style={glowText.line}>{shown(score, "/10")}</Text>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  scores: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 20 },
  viral: { ...glowText.headline, fontSize: 52, lineHeight: 58 },
  parts: { flexGrow: 1, flexBasis: 160, flexDirection: "row", flexWrap: "wrap", rowGap: 10 },
  part: { width: "50%" },
});
