import { StyleSheet, View } from "react-native";
import { accessibilityParagraphs } from "../../services/grants/accessibility-disclosure";
import type { GrantKind } from "../../services/grants/grants";
import { BoardButton } from "../../ui/board/BoardButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { Lede } from "../../ui/glow/Lede";
import { typography } from "../../ui/look/typography";
import { PageTitle } from "../../ui/PageTitle";
import { Text } from "../../ui/text";
import { grantLabel } from "../access/grant-words";
import { ProbeField } from "../ProbeField";
import { SetupPage } from "../SetupPage";
import { GrantTutorialSketch } from "./GrantTutorialSketch";
import { useGrantGuide } from "./use-grant-guide";

interface GrantGuideStepProps {
  /** Another grant needs another guide. */
  grant: GrantKind;
  title: string;
  /** Not shown for accessibility, where the disclosure stands in its place. */
  description: string;
  demoText: string;
  /** On the button, in place of the grant's own label. */
  ctaGrantLabel?: string;
  skippable?: boolean;
  /** Hears at most once that the grant is off and at most once that it is on. */
  onGranted: (granted: boolean) => void;
  onSkip?: () => void;
  onDontAskAgain?: () => void;
}

/** Explains one grant, leads to where the phone gives it, and notices when it is given. */
export function GrantGuideStep({
  grant,
  title,
  description,
  demoText,
  ctaGrantLabel,
  skippable = false,
  onGranted,
  onSkip,
  onDontAskAgain,
}: GrantGuideStepProps) {
  const { isOpening, check, open } = useGrantGuide(grant, onGranted);
  const paragraphs = grant === "accessibility" ? accessibilityParagraphs() : [description];

  return (
    <SetupPage
      skipLabel="Later"
      onSkip={skippable ? onSkip : undefined}
      action={
        <BoardButton
          label={isOpening ? "Opening…" : ctaGrantLabel || grantLabel(grant)}
          onPress={() => !isOpening && open()}
        />
      }
      onDontAskAgain={onDontAskAgain}
    >
      <PageTitle style={[typography.headlineMedium, { color: homeOnGlow.ink }]}>{title}</PageTitle>
      <View style={styles.words}>
        {paragraphs.map((paragraph) => (
          <Text key={paragraph} style={styles.paragraph}>
            {paragraph}
          </Text>
        ))}
      </View>
      <GrantTutorialSketch grant={grant} caption={demoText} />
      {grant === "fullAccess" && <KeyboardProbe onFocus={check} />}
    </SetupPage>
  );
}

const PROBE = "Tap here and switch to Kiru";

function KeyboardProbe({ onFocus }: { onFocus: () => void }) {
  return (
    <View style={styles.probe}>
      <Lede text={PROBE} />
      <ProbeField placeholder={PROBE} label={PROBE} onFocus={onFocus} />
    </View>
  );
}

const styles = StyleSheet.create({
  words: { ...glowLook.card, gap: 12, padding: 14 },
  paragraph: { ...typography.bodyLarge, color: homeOnGlow.ink },
  probe: { gap: 8 },
});
