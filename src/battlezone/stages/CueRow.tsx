import { StyleSheet, View } from "react-native";
import { poseSpeakReady } from "../../platform/battlezone/speech";
import { Dot } from "../../ui/Dot";
import { GlowButton } from "../../ui/glow/GlowButton";
import { Hush } from "../../ui/Hush";
import { NewsText } from "../../ui/NewsText";
import { allowCamera } from "../core/fight-media";
import { stan, stanType } from "../core/look/stan";
import { NO_GRANT } from "../detect/detection";

interface CueRowProps {
  text: string;
  /** Nothing is wrong. */
  isGood: boolean;
  /** A lamp tells that too; while reps are counted it would only distract. */
  hasLamp: boolean;
  /** The coach says it aloud, where the phone can: a screen reader would say it a second time. */
  isVoiced?: boolean;
}

/** The one line below a stage that tells what to do. Where the camera isn't allowed, it allows it. */
export function CueRow({ text, isGood, hasLamp, isVoiced = false }: CueRowProps) {
  if (text === NO_GRANT) {
    return <GlowButton tone="bright" label={text} onPress={() => void allowCamera()} />;
  }
  return (
    <View style={styles.line}>
      {hasLamp && <Dot size={10} color={isGood ? stan.formOk : stan.formBad} />}
      <Hush isHidden={isVoiced && poseSpeakReady()}>
        <NewsText role="status" style={styles.text}>
          {text}
        </NewsText>
      </Hush>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    alignSelf: "center",
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 16,
    backgroundColor: "rgba(0,0,0,0.55)",
  },
  text: { ...stanType("500"), flexShrink: 1, color: stan.ink, fontSize: 16, lineHeight: 20 },
});
