import { StyleSheet, View } from "react-native";
import type { GrantKind } from "../../services/grants/grants";
import { BoardSwitch } from "../../ui/board/BoardSwitch";
import { Dot } from "../../ui/Dot";
import { homeGlowCardFace, homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { homeUiFace } from "../../ui/look/home-look";
import { geometry } from "../../ui/look/metrics";
import { Text } from "../../ui/text";
import { ACCESS_CARDS } from "./access-copy";

interface AccessCardProps {
  grant: GrantKind;
  on: boolean;
  /** The user is being asked for this grant. */
  busy: boolean;
  /** Only asks for the grant: the phone decides what becomes of it. */
  onToggle: (grant: GrantKind) => void;
}

export function AccessCard({ grant, on, busy, onToggle }: AccessCardProps) {
  const card = ACCESS_CARDS[grant];
  return (
    <View style={styles.card}>
      <View style={styles.words}>
        <View style={glowLook.wrap}>
          <Text style={styles.title}>{card.title}</Text>
          <Badge label={on ? card.on : card.off} />
        </View>
        <Text style={styles.hint}>{card.hint}</Text>
      </View>
      <BoardSwitch
        label={card.title}
        value={on}
        disabled={busy}
        onValueChange={() => onToggle(grant)}
      />
    </View>
  );
}

function Badge({ label }: { label: string }) {
  const ink = label === "Optional" ? homeOnGlow.muted : homeOnGlow.ink;
  return (
    <View style={styles.badge}>
      <Dot color={ink} />
      <Text style={[styles.badgeLabel, { color: ink }]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingVertical: 14,
    paddingStart: 16,
    paddingEnd: 8,
    borderRadius: geometry.cardRadius,
    ...homeGlowCardFace,
  },
  words: { flex: 1, gap: 4 },
  title: { ...homeUiFace(), fontSize: 17, lineHeight: 22, color: homeOnGlow.ink },
  hint: { fontSize: 14, lineHeight: 19, color: homeOnGlow.muted },
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: geometry.chipRadius,
    borderColor: homeOnGlow.chipLine,
  },
  badgeLabel: { ...homeUiFace(), fontSize: 12, lineHeight: 16 },
});
