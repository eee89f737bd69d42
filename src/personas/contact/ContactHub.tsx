import { useState } from "react";
import { type ImageSourcePropType, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { copyPlainText } from "../../platform/clipboard";
import { showInputMethodPicker } from "../../platform/keyboard-side/shared-storage";
import { openImeSettings } from "../../services/grants/grants";
import { CalmButton } from "../../ui/CalmButton";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { DsRefreshableScroll } from "../../ui/ds/DsRefreshableScroll";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowPage } from "../../ui/glow/GlowPage";
import { homeGlowCardFace, homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { AlternatesCard } from "./AlternatesCard";
import { ContactError } from "./ContactError";
import { ContactPhoto } from "./ContactPhoto";
import { CopyToast } from "./CopyToast";
import { OpenerCard } from "./OpenerCard";
import { contactOpenerPack } from "./opener-pack";
import type { Contact } from "./use-contact";
import { splitWindowHint } from "./window-hint";

interface ContactHubProps {
  contact: Contact;
  photo: ImageSourcePropType;
  /** The last captured chat, whoever it was with. */
  snapshotJson: string;
  onBack: () => void;
  onOpenPersonality: () => void;
}

/** What to write to somebody. */
export function ContactHub({
  contact,
  photo,
  snapshotJson,
  onBack,
  onOpenPersonality,
}: ContactHubProps) {
  const { name, isLoading } = contact;
  const pack = contactOpenerPack(contact.thread, {
    snapshotJson,
    instructions: contact.notes.draft,
  });
  const [copies, setCopies] = useState(0);
  const copy = async (line: string) => {
    const text = line.trim();
    if (text && (await copyPlainText(text))) setCopies((count) => count + 1);
  };
  // The app itself keeps off the phone's own strip at the lower edge.
  const { bottom: strip } = useSafeAreaInsets();

  return (
    <GlowPage
      title={name}
      subtitle={
        <Text numberOfLines={1} style={styles.kicker}>
          your move ✦
        </Text>
      }
      backPressScale={0.9}
      onBack={onBack}
      trailing={
        <CalmButton
          aria-label={`Open ${name} personality`}
          pressScale={0.95}
          onPress={onOpenPersonality}
        >
          <ContactPhoto source={photo} name={name} size={38} ring={homeOnGlow.ink} />
        </CalmButton>
      }
    >
      <DsRefreshableScroll
        refreshing={isLoading ? false : undefined}
        onRefresh={contact.pull}
        contentContainerStyle={[glowLook.page, { paddingBottom: 24 + Math.max(strip, 8) }]}
      >
        {isLoading && <DsLoadingWheel onGlow />}
        {!isLoading && <ErrorNote error={contact.loadError} onTryAgain={contact.load} />}
        <ContactError error={contact.error} />
        {!isLoading && (
          <>
            <OpenerCard pack={pack} onCopy={copy} />
            <AlternatesCard lines={pack.alternates} onCopy={copy} />
            <WindowTip hint={pack.windowHint} />
          </>
        )}
      </DsRefreshableScroll>
      <View style={[styles.footer, { paddingBottom: Math.max(12 - strip, 0) }]}>
        <GlowButton
          large
          label="Open in keyboard"
          iconAfter={icons.northEast}
          pressScale={0.95}
          onPress={openKeyboardSurface}
          style={homeGlowCardFace}
        />
        <View style={styles.privacy}>
          <LineIcon path={icons.lock} size={14} color={homeOnGlow.ink} />
          <Text style={styles.privacyLine}>openers are made on this phone.</Text>
        </View>
      </View>
      <CopyToast copies={copies} bottom={96 + Math.max(8 - strip, 0)} />
    </GlowPage>
  );
}

/** Where the keyboard is turned on, with the choice of keyboards over it. */
const openKeyboardSurface = () =>
  void openImeSettings()
    .then(showInputMethodPicker)
    .catch(() => {});

function WindowTip({ hint }: { hint: string }) {
  const { lead, rest } = splitWindowHint(hint);
  return (
    <View style={styles.tip}>
      <LineIcon path={icons.clock} size={20} color={homeOnGlow.muted} />
      <Text style={styles.tipText}>
        <Text style={glowText.label}>{lead}</Text> {rest}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  kicker: { ...glowText.lede, ...italicFace() },
  tip: { ...glowLook.card, flexDirection: "row", alignItems: "flex-start" },
  tipText: { ...glowText.lede, flex: 1 },
  footer: { gap: 10, paddingHorizontal: 16, paddingTop: 8 },
  privacy: { ...glowLook.row, ...glowLook.tag, alignSelf: "center", gap: 6 },
  privacyLine: { ...glowText.caption, color: homeOnGlow.ink, flexShrink: 1 },
});
