import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import type { GrantKind } from "../../services/grants/grants";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeUiFace } from "../../ui/look/home-look";
import { PageTitle } from "../../ui/PageTitle";
import { Text } from "../../ui/text";
import { ContinueButton } from "../ContinueButton";
import { ProbeField } from "../ProbeField";
import { SetupPage } from "../SetupPage";
import { ensureSetupFonts, setupSerifItalic } from "../setup-look";
import type { WizardGrantStates } from "../wizard-sequencer";
import { AccessCard } from "./AccessCard";
import { ACCESS_BODY, ACCESS_HEADLINE, ACCESS_STEP_LABEL, ACCESS_SUBHEAD } from "./access-copy";
import { PrivacyBox } from "./PrivacyBox";
import { requiredGrantsSatisfied } from "./required-grants";
import { useAccess } from "./use-access";

interface GrantsStepProps {
  /** One card each, in this order. */
  grants: readonly GrantKind[];
  /** A grant that is missing here counts as off. */
  states: Partial<WizardGrantStates>;
  /** False leaves "Continue" as the only way on. */
  skippable?: boolean;
  /** Told what each check has found, and what became of each request. */
  onStatesChange: (granted: Partial<Record<GrantKind, boolean>>) => void;
  onContinue: () => void;
  onSkip?: () => void;
  onDontAskAgain?: () => void;
}

/** Offers the grants of a setup step. It never moves on by itself. */
export function GrantsStep({
  grants,
  states,
  skippable = true,
  onStatesChange,
  onContinue,
  onSkip,
  onDontAskAgain,
}: GrantsStepProps) {
  const { asked, check, ask } = useAccess(grants, onStatesChange);
  const canContinue = skippable || requiredGrantsSatisfied(grants, states);
  useEffect(ensureSetupFonts, []);
  return (
    <SetupPage
      skipLabel="Skip"
      onSkip={skippable ? onSkip : undefined}
      action={<ContinueButton disabled={!canContinue} onPress={onContinue} />}
      onDontAskAgain={skippable ? onDontAskAgain : undefined}
    >
      <Introduction />
      {grants.map((grant) => (
        <AccessCard
          key={grant}
          grant={grant}
          on={states[grant] === "granted"}
          busy={asked.includes(grant)}
          onToggle={ask}
        />
      ))}
      <PrivacyBox />
      {grants.includes("fullAccess") && <KeyboardProbe onFocus={check} />}
    </SetupPage>
  );
}

function Introduction() {
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <PageTitle style={styles.headline}>{ACCESS_HEADLINE}</PageTitle>
        <Text style={styles.step}>{ACCESS_STEP_LABEL}</Text>
      </View>
      <View style={styles.plate}>
        <Text style={styles.subhead}>{ACCESS_SUBHEAD}</Text>
        <Text style={glowText.lede}>{ACCESS_BODY}</Text>
      </View>
    </View>
  );
}

function KeyboardProbe({ onFocus }: { onFocus: () => void }) {
  return (
    <View style={styles.section}>
      <View style={styles.plate}>
        <Text style={styles.probeTitle}>Tap here and switch to Kiru</Text>
        <Text style={glowText.lede}>Opening the keyboard writes whether full access is on</Text>
      </View>
      <ProbeField
        placeholder="Tap here and switch to KIRU ZOLT"
        label="Tap here and switch to KIRU"
        onFocus={onFocus}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  plate: { ...glowLook.plate, gap: 4 },
  heading: { ...glowLook.wrap, columnGap: 12 },
  headline: {
    ...homeUiFace(),
    fontSize: 40,
    lineHeight: 46,
    letterSpacing: -1,
    color: homeOnGlow.ink,
  },
  step: {
    ...glowLook.badge,
    ...homeUiFace(),
    paddingVertical: 4,
    fontSize: 13,
    lineHeight: 18,
    color: homeOnGlow.ink,
  },
  subhead: {
    ...setupSerifItalic(),
    fontSize: 15,
    lineHeight: 20,
    color: homeOnGlow.ink,
  },
  probeTitle: { ...homeUiFace(), fontSize: 17, lineHeight: 22, color: homeOnGlow.ink },
});
