import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { GlowField } from "../../../ui/glow/GlowField";
import { GlowHeader } from "../../../ui/glow/GlowHeader";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { useHardwareBack } from "../../../ui/hardware-back";
import { KeyboardScrollView } from "../../../ui/keyboard/KeyboardScrollView";
import { Text } from "../../../ui/text";
import { useNow } from "../../../ui/use-now";
import { isolated } from "../../../words/isolated";
import { weekDayClock } from "../../../words/week-day-clock";
import { lengthLabel } from "../../core/fight-length";
import { fightLabel } from "../../core/lifts";
import { ZonePress } from "../../core/look/ZonePress";
import type { BookingRequest } from "./bookings-client";
import { emptyRow, leaveRow, rowText, startsOf, typeRow } from "./counter-rows";
import { FighterPair } from "./FighterPair";

interface CounterScreenProps {
  request: BookingRequest;
  /** "" for none. */
  error: string;
  isSending: boolean;
  onBack: () => void;
  /** The starts to offer, as instants. */
  onSend: (starts: string[]) => void;
}

/** Offers other times for a challenge. */
export function CounterScreen({ request, error, isSending, onBack, onSend }: CounterScreenProps) {
  useHardwareBack(onBack);
  const [rows, setRows] = useState([emptyRow(1)]);
  const change = (changed: (typeof rows)[number]) =>
    setRows((held) => held.map((row) => (row.id === changed.id ? changed : row)));

  const now = useNow();
  const starts = startsOf(rows, now);
  const length = lengthLabel(request.length_minutes);
  return (
    <View style={styles.page}>
      <GlowHeader title="time's bad" onBack={onBack} />
      <KeyboardScrollView contentContainerStyle={styles.content}>
        <AskedFor request={request} />
        {rows.map((row, index) => (
          <View key={row.id} style={glowLook.card}>
            <Text style={glowText.label}>{`start ${index + 1}`}</Text>
            <GlowField
              aria-label={`Start ${index + 1}`}
              placeholder="Tomorrow, 8:00 PM"
              autoCorrect={false}
              autoCapitalize="sentences"
              maxLength={48}
              // What is typed while the times are on their way would go with the page.
              editable={!isSending}
              value={rowText(row, now)}
              onChangeText={(typed) => change(typeRow(row, typed, now))}
              onBlur={() => change(leaveRow(row))}
            />
            {rows.length > 1 && (
              <GlowButton
                label="remove"
                aria-label={`Remove start ${index + 1}`}
                disabled={isSending}
                onPress={() => setRows(rows.filter(({ id }) => id !== row.id))}
                style={styles.remove}
              />
            )}
          </View>
        ))}
        <GlowButton
          label="add a time"
          disabled={isSending}
          onPress={() => setRows([...rows, emptyRow(Math.max(...rows.map(({ id }) => id)) + 1)])}
        />
        <Text style={[glowText.line, glowLook.plate]}>
          {starts.length > 0
            ? `${length} stays on every time.`
            : "Each start needs a day and a time later than now."}
        </Text>
        <ErrorNote error={error} />
        <ZonePress
          isFilled
          label="send times"
          isBusy={isSending}
          disabled={starts.length === 0}
          onPress={() => onSend(starts)}
        />
      </KeyboardScrollView>
    </View>
  );
}

function AskedFor({ request }: { request: BookingRequest }) {
  const { challenger_name, opponent_name, you_challenged, starts_at } = request;
  const lift = fightLabel(request.fight_type);
  const length = lengthLabel(request.length_minutes);
  return (
    <View style={glowLook.card}>
      <FighterPair
        left={{ name: challenger_name, caption: lift, isYou: you_challenged }}
        right={{ name: opponent_name, caption: lift, isYou: !you_challenged }}
      />
      <View>
        <Text style={glowText.title}>{lift}</Text>
        <Text style={glowText.label}>{length}</Text>
      </View>
      <Text style={glowText.lede}>
        {`${isolated(challenger_name)} asked for ${weekDayClock(starts_at, useNow())}. Send other starts in your time. The length stays ${length}.`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 12, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
  remove: { alignSelf: "flex-start" },
});
