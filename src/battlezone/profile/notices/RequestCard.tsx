import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { initial } from "../../../words/initial";
import { shortLength } from "../../core/fight-length";
import { Fact, factRow } from "../../core/look/Fact";
import { RoomMark } from "../../core/look/RoomMark";
import { ZonePress } from "../../core/look/ZonePress";
import { actionKey, type FightNotice, type NoticeAction } from "./fight-notice";

interface RequestCardProps {
  notice: FightNotice;
  /** The key of the action that runs, of whatever notice; "" for none. */
  busy: string;
  onAct: (notice: FightNotice, action: NoticeAction) => void;
  /** Asks how to turn a challenge down. */
  onReject: (notice: FightNotice) => void;
}

/** A challenge, a booked fight or a result, with what can be done about it. */
export const RequestCard = memo(function RequestCard(props: RequestCardProps) {
  const { notice, busy, onAct, onReject } = props;
  const { status, title, line, name, lift, minutes, time, actions } = notice;
  const isAsked = actions.some(({ kind }) => kind === "decline");
  const isOver = actions.length === 0;
  const facts = [status, title, line, lift, shortLength(minutes), time.value]
    .map((fact) => fact.replace(/\.?$/, "."))
    .join(" ");
  return (
    <View {...(isOver && { accessible: true, "aria-label": facts })}>
      {/* Told as a whole, its parts would be heard once more. */}
      <View aria-hidden={isOver} style={glowLook.card}>
        <RoomMark label={status} tone={notice.isLive ? "live" : "quiet"} />
        <View style={styles.who}>
          <View aria-hidden style={styles.square}>
            <Text allowFontScaling={false} style={glowText.title}>
              {name.trim() ? initial(name.trim()) : "•"}
            </Text>
          </View>
          <View style={styles.words}>
            <Text style={glowText.title}>{title}</Text>
            <Text style={glowText.lede}>{line}</Text>
          </View>
        </View>
        <View style={factRow}>
          <Fact name="Exercise" value={lift} />
          <Fact name="Duration" value={shortLength(minutes)} />
          <Fact name={time.label} value={time.value} />
        </View>
        {!isOver && (
          <View style={glowLook.wrap}>
            {actions
              .filter(({ kind }) => !isAsked || kind === "accept")
              .map((action) => (
                <ZonePress
                  key={actionKey(notice.id, action)}
                  grows
                  // The day above its time, however narrow the button.
                  label={action.label.replace(", ", ",\n")}
                  aria-label={action.spoken}
                  isFilled={action.kind === "accept" || action.kind === "pick"}
                  isBusy={busy === actionKey(notice.id, action)}
                  disabled={busy !== ""}
                  onPress={() => onAct(notice, action)}
                />
              ))}
            {isAsked && (
              <ZonePress
                grows
                label="Reject"
                aria-label={`Reject ${name}`}
                disabled={busy !== ""}
                onPress={() => onReject(notice)}
              />
            )}
          </View>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  who: { flexDirection: "row", alignItems: "center", gap: 12 },
  square: {
    alignItems: "center",
    justifyContent: "center",
    width: 48,
    height: 48,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
  words: { flex: 1, gap: 2 },
});
