import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { LineIcon } from "../../../ui/LineIcon";
import { Text } from "../../../ui/text";
import { ZoneSheet } from "../../core/look/ZoneSheet";
import type { FightNotice, NoticeAction } from "./fight-notice";

interface DeclineSheetProps {
  /** The challenge to turn down; null closes the sheet. */
  notice: FightNotice | null;
  onAct: (notice: FightNotice, action: NoticeAction) => void;
  onClose: () => void;
}

const CHOICES = [
  {
    kind: "counter",
    icon: "M12 4.5a7.5 7.5 0 1 0 0 15a7.5 7.5 0 1 0 0-15M12 8.5V12l2.5 2",
    title: "Time's bad · Reschedule",
    text: "Suggest or pick another time window",
  },
  {
    kind: "decline",
    icon: "M7 7l10 10M17 7 7 17",
    title: "No fight",
    text: "Decline without rescheduling",
  },
] as const;

/** Turns a challenge down, for good or for another time. */
export function DeclineSheet({ notice, onAct, onClose }: DeclineSheetProps) {
  return (
    <ZoneSheet
      visible={notice !== null}
      title="Decline fight request"
      hint={notice ? `Let ${notice.name} know why you can't join right now.` : ""}
      onClose={onClose}
      footer={<GlowButton tone="plain" label="Cancel" onPress={onClose} />}
    >
      {CHOICES.map(({ kind, icon, title, text }) => {
        const action = notice?.actions.find((each) => each.kind === kind);
        return (
          notice &&
          action && (
            <CalmButton
              key={kind}
              aria-label={action.spoken}
              onPress={() => {
                onClose();
                onAct(notice, action);
              }}
              style={[glowLook.chip, styles.choice]}
            >
              <LineIcon path={icon} size={20} color={homeOnGlow.ink} />
              <View style={styles.words}>
                <Text style={glowText.label}>{title}</Text>
                <Text style={glowText.caption}>{text}</Text>
              </View>
            </CalmButton>
          )
        );
      })}
    </ZoneSheet>
  );
}

const styles = StyleSheet.create({
  choice: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    minHeight: 60,
    padding: 12,
    borderWidth: 1,
    borderRadius: 20,
  },
  words: { flex: 1, gap: 2 },
});
