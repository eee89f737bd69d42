/*
 * Shows one person as a pressable card with a face, a badge, a name and a line of hints, and hands
 * the person's thread to `onOpen`. `personBadgeChrome` reads the thread against the current look
 * and yields the badge, the avatar's status and `needsSetup`. That one flag switches the dashed
 * edge, the placeholder avatar, the smaller name and the setup button together.
 */
import { StyleSheet, View } from "react-native";
import type { ContactThread } from "../../services/writing/threads-client";
import { CalmButton } from "../../ui/CalmButton";
import { homeGlowCardEdge, homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { homeUiFace } from "../../ui/look/home-look";
import { homeGlowCardShadow } from "../../ui/look/shadows";
import { useDsTheme } from "../../ui/look/theme";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { useLines } from "../../ui/use-lines";
import { PersonAvatar } from "./PersonAvatar";
import type { Person } from "./people";
import { personBadgeChrome } from "./person-badge";
import { personaBits } from "./persona-bits";
import { resolveRecentLook } from "./recent-look";

interface ContactCardProps {
  person: Person;
  onOpen: (thread: ContactThread) => void;
}

/**
 * The setup button is a sibling of the main button and not its child, so the two stay separate
 * targets for a finger and for a screen reader.
 */
export function ContactCard({ person: { thread, name, portrait }, onOpen }: ContactCardProps) {
  const look = resolveRecentLook(useDsTheme().appearance);
  const { badge, status, needsSetup } = personBadgeChrome(thread, look);
  // Press, long press, the accessibility action and the setup button all end here, so `onOpen`
  // gets the same thread and can't tell which of them was used.
  const open = () => onOpen(thread);
  const lines = useLines();
  return (
    <View
      style={[
        styles.card,
        needsSetup ? { ...styles.dashed, borderColor: look.dashed } : styles.edge,
      ]}
    >
      <CalmButton
        pressScale={0.985}
        aria-label={`Open ${name}`}
        aria-valuetext={badge.label}
        accessibilityHint="Opens this person's card"
        accessibilityActions={[{ name: "longpress", label: "Edit card" }]}
        onAccessibilityAction={open}
        delayLongPress={400}
        onLongPress={open}
        onPress={open}
        style={styles.body}
      >
        <View style={styles.top}>
          <PersonAvatar source={portrait} status={status} placeholder={needsSetup} />
          <Badge {...badge} />
        </View>
        <Text numberOfLines={lines(1)} style={[styles.name, needsSetup && styles.smallName]}>
          {name}
        </Text>
        <HintLine thread={thread} />
      </CalmButton>
      {needsSetup && (
        <CalmButton
          pressScale={0.95}
          hitSlop={2}
          aria-label={`Setup persona for ${name}`}
          onPress={open}
          style={styles.setup}
        >
          <Text style={glowText.label}>+ Setup persona</Text>
        </CalmButton>
      )}
    </View>
  );
}

interface BadgeProps {
  label: string;
  bg: string;
  fg: string;
  border: string;
}

function Badge({ label, bg, fg, border }: BadgeProps) {
  // The percent sign in the label decides the weight: "80%" is set in 700, and wording without the
  // sign in 400. A change to the label's text can therefore change how heavy it looks.
  const weight = homeUiFace(label.includes("%") ? "700" : "400");
  const lines = useLines();
  return (
    <View style={[styles.badge, { backgroundColor: bg, borderColor: border }]}>
      <Text numberOfLines={lines(1)} style={[styles.badgeText, weight, { color: fg }]}>
        {label}
      </Text>
    </View>
  );
}

function HintLine({ thread }: { thread: ContactThread }) {
  // A lone `primary` that isn't `bare` asks for two lines, since it has the space to itself. With
  // a `secondary` the two are joined by a dot and ask for one line; a `bare` hint also asks for
  // one, in italics.
  const { primary, secondary, bare } = personaBits(thread);
  const lines = useLines();
  return (
    <Text
      numberOfLines={lines(bare || secondary ? 1 : 2)}
      style={[styles.hint, bare && italicFace()]}
    >
      {secondary ? `${primary} • ${secondary}` : primary}
    </Text>
  );
}

/**
 * `edge` and `dashed` are alternatives, never both on one card. `dashed` has no colour here
 * because that comes from the look, which is known only at render. `smallName` must follow `name`
 * in the style array to override its size and line height.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    ...homeGlowCardShadow,
    borderRadius: 24,
    backgroundColor: homeGlowCardPlate,
  },
  edge: homeGlowCardEdge,
  dashed: { borderWidth: 1, borderStyle: "dashed" },
  body: { gap: 6, padding: 14 },
  // On narrow phones the badge stands below the face.
  top: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-start",
    justifyContent: "space-between",
    gap: 6,
  },
  badge: {
    maxWidth: "100%",
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 12,
  },
  badgeText: { fontSize: 11, lineHeight: 14 },
  name: { ...glowText.headline, fontSize: 18, lineHeight: 24 },
  smallName: { fontSize: 15, lineHeight: 20 },
  hint: glowText.caption,
  setup: {
    alignItems: "center",
    justifyContent: "center",
    minHeight: 40,
    marginHorizontal: 12,
    marginBottom: 12,
    borderRadius: 20,
    backgroundColor: homeOnGlow.plate,
  },
});
