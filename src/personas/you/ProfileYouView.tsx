/*
 * Draws the user's own page from its props and hands each press to a callback of its caller,
 * keeping no state of its own. The cards stand in one scroll that can be pulled to refresh, and
 * each gets just the props it draws. What is to be shown comes in ready, apart from the line on
 * the last activity, which is worked out here from the given moment and the present time. The
 * components below the view belong to this page alone and share its styles.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { DsRefreshableScroll } from "../../ui/ds/DsRefreshableScroll";
import { FootNote } from "../../ui/glow/FootNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowPage } from "../../ui/glow/GlowPage";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { Subtitle } from "../../ui/glow/Subtitle";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { useNow } from "../../ui/use-now";
import { BreathingDot } from "./BreathingDot";
import { Identity } from "./Identity";
import { lastActiveLine } from "./last-active-line";
import { WalletCard } from "./WalletCard";
import { WriterPicks } from "./WriterPicks";
import type { WalletBalances } from "./wallet";

/**
 * Identity's props are demanded of the caller too, but the view passes on user and onEditAccount
 * by name. A prop that Identity gains later has to be handed over below as well.
 */
interface ProfileYouViewProps extends ComponentProps<typeof Identity> {
  /** How the user sounds, in a few words. */
  toneLine: string;
  /** Whether the writer keys think on the phone. */
  onDevice: boolean;
  /**
   * May be null; it goes to lastActiveLine as it is, which has to find words for that case.
   */
  lastActiveAt: string | null;
  balances: WalletBalances;
  /**
   * Typed by what WriterPicks takes, so the two can't drift apart. An empty list leaves the whole
   * card out.
   */
  writerPicks: ComponentProps<typeof WriterPicks>["picks"];
  onToggleWriterSuggestion: ComponentProps<typeof WriterPicks>["onToggle"];
  onBack: () => void;
  onOpenSettings: () => void;
  onOpenWallet: () => void;
  onEditTone: () => void;
  onTalkAgain: () => void;
  /**
   * Returns unknown so that both a plain function and one that returns a promise fit.
   */
  onRefresh: () => unknown;
}

/** The user's own page: who they are, what they hold and how they sound. */
export function ProfileYouView({
  user,
  onEditAccount,
  toneLine,
  onDevice,
  lastActiveAt,
  balances,
  writerPicks,
  onToggleWriterSuggestion,
  onBack,
  onOpenSettings,
  onOpenWallet,
  onEditTone,
  onTalkAgain,
  onRefresh,
}: ProfileYouViewProps) {
  // The picks are tested with `> 0` because a bare length of 0 would be drawn as text outside a
  // Text, which React Native refuses.
  return (
    <GlowPage
      title="You"
      subtitle={<Subtitle text="this phone ✦" />}
      trailing={
        <>
          {onDevice && <OnDevicePill />}
          <IconButton label="Open settings" icon={icons.gear} onPress={onOpenSettings} />
        </>
      }
      onBack={onBack}
    >
      <DsRefreshableScroll onRefresh={onRefresh} contentContainerStyle={glowLook.page}>
        <Identity user={user} onEditAccount={onEditAccount} />
        <Activity lastActiveAt={lastActiveAt} />
        <WalletCard balances={balances} onPress={onOpenWallet} />
        <Tone line={toneLine} onEdit={onEditTone} />
        {writerPicks.length > 0 && (
          <WriterPicks picks={writerPicks} onToggle={onToggleWriterSuggestion} />
        )}
        <GlowButton
          large
          tone="bright"
          label="Talk again"
          icon={<TurnedArrow />}
          onPress={onTalkAgain}
        />
        <FootNote text="Your tone and your picks are kept with your account, your avatar on this phone." />
      </DsRefreshableScroll>
    </GlowPage>
  );
}

const OnDevicePill = () => (
  <View style={styles.pill}>
    <LineIcon path={icons.lock} size={14} color={homeOnGlow.ink} />
    <Text style={glowText.caption}>on-device</Text>
  </View>
);

/**
 * The clock is read here and not in the page, so a redraw that useNow causes stays within this
 * card.
 */
const Activity = ({ lastActiveAt }: Pick<ProfileYouViewProps, "lastActiveAt">) => (
  <View style={glowLook.card}>
    <View style={styles.spread}>
      <View style={styles.pill}>
        <BreathingDot />
        <Text style={glowText.label}>you're good</Text>
      </View>
      <LineIcon path={icons.shield} size={20} color={homeOnGlow.muted} />
    </View>
    <Text style={glowText.lede}>{lastActiveLine(lastActiveAt, useNow())}</Text>
  </View>
);

/**
 * The quotation marks are added here, so the line has to come without them. The spoken label says
 * what "Edit" edits.
 */
const Tone = ({ line, onEdit }: { line: string; onEdit: () => void }) => (
  <View style={glowLook.card}>
    <View style={styles.spread}>
      <Text style={[glowText.caption, glowText.capitals]}>TONE MATRIX</Text>
      <GlowButton label="Edit" aria-label="Edit tone matrix" onPress={onEdit} />
    </View>
    <Text style={glowText.lede}>How you sound</Text>
    <Text style={styles.quote}>“{line}”</Text>
  </View>
);

/**
 * The turn sits on a View around the icon and leaves the shared icon itself as it is.
 */
const TurnedArrow = () => (
  <View style={styles.turned}>
    <LineIcon path={icons.again} size={20} color={homeOnGlow.plate} />
  </View>
);

/**
 * In each style the shared parts are spread first, so that the values written after them win.
 */
const styles = StyleSheet.create({
  pill: {
    ...glowLook.row,
    ...glowLook.badge,
    gap: 6,
  },
  spread: { ...glowLook.row, justifyContent: "space-between" },
  quote: { ...glowText.line, ...italicFace(), fontSize: 19, lineHeight: 26 },
  turned: { transform: [{ rotate: "45deg" }] },
});
