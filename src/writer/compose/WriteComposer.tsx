/*
 * Puts the draft lines on a card above a row of tool buttons. The lines write to the stored draft
 * by themselves; the card reads it only when a tool is pressed, then passes it on with the chosen
 * face. Both find it by the same device key, so the two must be given the same one. The look,
 * compact or large, is picked once here and handed down to the lines and the buttons.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { draftAt } from "../../services/drafts";
import { CalmButton } from "../../ui/CalmButton";
import { glowLook } from "../../ui/glow/glow-look";
import { useDsTheme } from "../../ui/look/theme";
import { typography } from "../../ui/look/typography";
import { Text } from "../../ui/text";
import { WriterIcon } from "../../ui/WriterIcon";
import type { WriterFace } from "../writer-face";
import { type ComposerLook, glowComposerLook, plainComposerLook } from "./composer-look";
import { DraftLines } from "./DraftLines";
import { writeDraft } from "./write-draft";

/**
 * The buttons stand in this order, and each face also names its icon.
 */
const TOOLS: { face: WriterFace; label: string }[] = [
  { face: "grammar", label: "Grammar" },
  { face: "rewrite", label: "Rewrite" },
  { face: "rephrase", label: "Rephrase" },
  { face: "humanize", label: "Humanize" },
  { face: "translate", label: "Translate" },
  { face: "detect", label: "Detect" },
];

interface WriteComposerProps {
  onOpenTool: (face: WriterFace, draft: string) => void;
  /** The compact card for the glow, rather than the larger one. */
  onGlow?: boolean;
  /** Whose draft it is. One of nobody's goes with the app. */
  deviceKey?: string;
}

/** A card to draft on, line by line, and to take the draft to one of the writer's tools. */
export function WriteComposer({ onOpenTool, onGlow = false, deviceKey = "" }: WriteComposerProps) {
  // Read even when the glow look does not need it, since a hook may not be called on a condition.
  const theme = useDsTheme();
  const look = onGlow ? glowComposerLook : plainComposerLook(theme);
  const open = (face: WriterFace) => {
    // Trims only what the tool gets, so the stored draft keeps its spaces for further typing. An
    // empty draft opens the tool all the same, with "".
    const draft = draftAt(...writeDraft(deviceKey))
      .get()
      .trim();
    // Logs the length of the draft, not its text.
    console.info("[write] open", face, draft.length);
    onOpenTool(face, draft);
  };
  return (
    <View style={[styles.card, look.card]}>
      <DraftLines look={look} deviceKey={deviceKey} />
      <View style={glowLook.wrap}>
        {TOOLS.map(({ face, label }) => (
          <ToolButton key={face} face={face} label={label} look={look} onPress={() => open(face)} />
        ))}
      </View>
    </View>
  );
}

interface ToolButtonProps {
  face: WriterFace;
  label: string;
  look: ComposerLook;
  onPress: () => void;
}

function ToolButton({ face, label, look, onPress }: ToolButtonProps) {
  // The least width grows with the user's letter size: 64 points at a scale of 1, 96 at 1.5. Once
  // that is more than the 30 percent basis, it decides how many buttons fit in a row.
  const { fontScale } = useWindowDimensions();
  return (
    <CalmButton
      aria-label={label}
      accessibilityHint={`Opens ${label} with this draft.`}
      onPress={onPress}
      style={[styles.tool, look.tool, { minWidth: LONGEST_LABEL * fontScale }]}
    >
      <WriterIcon name={face} size={18} color={look.ink} />
      <Text style={[typography.labelMedium, { color: look.ink }]}>{label}</Text>
    </CalmButton>
  );
}

/** In points. */
const LONGEST_LABEL = 64;

const styles = StyleSheet.create({
  card: { gap: 16, borderRadius: 24 },
  // Three to a row, where there is room for their labels.
  tool: {
    flexGrow: 1,
    flexBasis: "30%",
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
    minHeight: 60,
    borderWidth: 1,
    borderRadius: 18,
  },
});
