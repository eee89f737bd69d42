/*
 * Greets the user by first name and voice, and gives the round buttons to the assistant, friends
 * and notifications, each with its own callback. Counts become badge labels once, and those labels
 * then decide the badge, the spoken name and, for friends, the tab that opens. While the persona
 * is loading, blank lines hold the room of name and voice. Whatever props the card doesn't use
 * itself go on to MetaRow.
 */
import { StyleSheet, View } from "react-native";
import { Circle, Path, Svg } from "react-native-svg";
import { PickerAvatar } from "../../personas/avatars/PickerAvatar";
import { useProfileAvatar } from "../../personas/avatars/use-profile-avatar";
import type { SelfPersona } from "../../services/persona/persona-client";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { disc } from "../../ui/look/disc";
import { homeLook } from "../../ui/look/home-look";
import { Sparkles } from "../../ui/Sparkles";
import { Text } from "../../ui/text";
import { badgeLabel } from "../../words/badge-label";
import { firstNameOf, voiceLine } from "./greeting-words";
import { MetaRow, type MetaRowProps } from "./MetaRow";
import { RoundButton } from "./RoundButton";

export interface GreetingWays {
  onOpenProfile: () => void;
  onOpenAssistant: () => void;
  /**
   * The card picks the tab: requests when there is a badge for them, otherwise friends.
   */
  onOpenFriends: (tab: "requests" | "friends") => void;
  onOpenNotices: () => void;
}

/**
 * Takes in the props of MetaRow, so that the rest can be spread into it without naming them here.
 */
interface GreetingCardProps extends GreetingWays, MetaRowProps {
  /**
   * May still be missing after loading has ended; the card then works from an empty persona, and
   * the greeting words get an empty string.
   */
  persona?: SelfPersona;
  /** It may still come: until then nobody is greeted with the wrong name. */
  isLoading: boolean;
  unread: number;
  friendRequests: number;
}

/** Keeps the room of a line that is still to come; a plain space would take none in the browser. */
const BLANK = "\u00a0";

/** Who the user is to the app, and what waits for them. */
export function GreetingCard({
  persona = {},
  isLoading,
  unread,
  friendRequests,
  onOpenProfile,
  onOpenAssistant,
  onOpenFriends,
  onOpenNotices,
  ...meta
}: GreetingCardProps) {
  // An empty label stands for nothing to tell: the button then has its plain name. With a label of
  // 3 it is read out as "Notifications, 3 new".
  const unreadBadge = badgeLabel(unread);
  // Badge, spoken name and tab all hang on this one label rather than on the number, so they can't
  // disagree.
  const requestsBadge = badgeLabel(friendRequests);
  return (
    <View style={glowLook.card}>
      <View style={styles.top}>
        <Avatar onPress={onOpenProfile} />
        <View style={styles.buttons}>
          <RoundButton label="Assistant" icon={<Sparkles />} onPress={onOpenAssistant} />
          <RoundButton
            label={requestsBadge ? `Friends, ${requestsBadge} requests` : "Friends"}
            icon={icons.person}
            badge={requestsBadge}
            onPress={() => onOpenFriends(requestsBadge ? "requests" : "friends")}
          />
          <RoundButton
            label={unreadBadge ? `Notifications, ${unreadBadge} new` : "Notifications"}
            icon={icons.bell}
            badge={unreadBadge}
            onPress={onOpenNotices}
          />
        </View>
      </View>
      <View>
        <View style={glowLook.row}>
          <Text role="heading" numberOfLines={1} style={styles.name}>
            {isLoading ? BLANK : firstNameOf(persona.display_name ?? "")}
          </Text>
          {!isLoading && <VerifiedTick />}
        </View>
        <Text numberOfLines={1} style={styles.voice}>
          {isLoading ? BLANK : voiceLine(persona.voice ?? "")}
        </Text>
      </View>
      <MetaRow {...meta} />
    </View>
  );
}

/**
 * A component of its own, so that a change of avatar draws this button anew and not the whole
 * card.
 */
function Avatar({ onPress }: { onPress: () => void }) {
  const { avatar } = useProfileAvatar();
  return (
    <CalmButton aria-label="Open profile" onPress={onPress} style={styles.avatar}>
      <PickerAvatar id={avatar} size={48} />
    </CalmButton>
  );
}

/** Beside a long name it would be squeezed. */
const whole = [{ flexShrink: 0 }];

/**
 * Hidden from screen readers, as it has no words. The circle of radius 9 around (9, 9) fills the
 * 18 by 18 box; the relative path runs from (5.2, 9.3) down to (7.8, 11.8) and up to (12.8, 6.6).
 */
const VerifiedTick = () => (
  <Svg aria-hidden width={18} height={18} viewBox="0 0 18 18" style={whole}>
    <Circle cx={9} cy={9} r={9} fill="#6FB7FF" />
    <Path
      d="M5.2 9.3l2.6 2.5 5-5.2"
      fill="none"
      stroke={homeOnGlow.plate}
      strokeWidth={1.9}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * The name may shrink and the tick may not, so a long name is cut short on its one line and the
 * tick stays beside it.
 */
const styles = StyleSheet.create({
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  buttons: { flexDirection: "row", gap: 10 },
  avatar: {
    ...disc(56),
    borderWidth: 2,
    borderColor: homeOnGlow.ink,
    backgroundColor: homeLook.coral,
  },
  name: { ...glowText.headline, flexShrink: 1 },
  // No wider than its words, so that those from right to left begin below the name too.
  voice: { ...glowText.lede, alignSelf: "flex-start", maxWidth: "100%" },
});
