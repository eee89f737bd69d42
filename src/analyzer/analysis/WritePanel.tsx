import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { NewsText } from "../../ui/NewsText";
import { Text } from "../../ui/text";
import { useArrivalAnnounced } from "../../ui/use-announced";
import { restOfRow } from "../../ui/use-beginning";
import { suggestionFillsDraft } from "../../writer/suggest/suggest-answers";
import { copiedPart } from "./use-copies";
import type { LineWrite } from "./use-line-writer";

export interface PanelActions {
  onChoose: (lineId: string, option: string) => void;
  /** Puts a result in the line's place. */
  onUse: (lineId: string, text: string) => void;
  onCopy: (part: string, text: string) => void;
  onClose: () => void;
}

interface WritePanelProps {
  write: LineWrite;
  copied: string;
  actions: PanelActions;
}

/** What the writer makes of a line. */
export function WritePanel({ write, copied, actions }: WritePanelProps) {
  const { lineId, action, phase } = write;
  const results = phase.name === "results" ? phase.results : [];
  useArrivalAnnounced(results.map(({ text }) => text).join("\n"));
  const close = (
    <GlowButton label="Close" aria-label="Close write tools" onPress={actions.onClose} />
  );

  if (phase.name === "thinking") {
    return (
      <View style={[styles.panel, glowLook.wrap]}>
        <NewsText role="status" style={styles.words}>
          {action.status}
        </NewsText>
        {close}
      </View>
    );
  }

  if (phase.name === "picking") {
    return (
      <View style={styles.panel}>
        <View style={glowLook.wrap}>
          <Text style={styles.words}>{action.choice?.prompt}</Text>
          {close}
        </View>
        <View style={glowLook.wrap}>
          {phase.options.map((option) => (
            <GlowButton
              key={option}
              label={option.charAt(0).toUpperCase() + option.slice(1)}
              aria-label={`${action.id} ${option}`}
              onPress={() => actions.onChoose(lineId, option)}
            />
          ))}
        </View>
      </View>
    );
  }

  return (
    <View style={styles.panel}>
      {results.map(({ text, tone }, place) => {
        const part = copiedPart(lineId, text);
        const isTold = !suggestionFillsDraft(tone);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: two results can read alike.
          <View key={place} style={styles.result}>
            {tone !== "" && !isTold && <Text style={glowText.caption}>{tone}</Text>}
            <Text selectable style={glowText.line}>
              {text}
            </Text>
            <View style={glowLook.wrap}>
              {!isTold && (
                <GlowButton
                  label="Use this"
                  aria-label={`Use this: ${text}`}
                  tone="bright"
                  onPress={() => actions.onUse(lineId, text)}
                />
              )}
              <GlowButton
                label={copied === part ? "Copied" : "Copy"}
                aria-label={`Copy result: ${text}`}
                onPress={() => actions.onCopy(part, text)}
              />
            </View>
          </View>
        );
      })}
      <NewsText role="alert" style={styles.note}>
        {phase.note}
      </NewsText>
      <View style={glowLook.wrap}>{close}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 12, padding: 12, borderRadius: 16, backgroundColor: homeOnGlow.plate },
  words: { ...glowText.label, ...restOfRow },
  result: { gap: 8 },
  note: { ...glowText.line, color: homeOnGlow.coral },
});
