import { type ReactNode, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { RadioChips } from "../../../ui/glow/RadioChips";
import { useHardwareBack } from "../../../ui/hardware-back";
import { NewsText } from "../../../ui/NewsText";
import { Text } from "../../../ui/text";
import { useBeginning } from "../../../ui/use-beginning";
import { useNow } from "../../../ui/use-now";
import { nextSevenDays } from "../../../words/local-days";
import { isFutureInstant, localInstant } from "../../../words/local-instant";
import type { Fighter } from "../../core/clients/fighters-client";
import { lengthLabel } from "../../core/fight-length";
import { fightLabel } from "../../core/lifts";
import { StageHeader } from "../../core/look/StageHeader";
import { ZonePress } from "../../core/look/ZonePress";
import { placeLine } from "../../core/place-line";
import { challengeLifts, FIGHT_LENGTHS } from "./booking-rules";
import { FighterPair } from "./FighterPair";
import { startWords } from "./start-words";
import { TimeClock } from "./TimeClock";

/** Who is to be challenged. */
export type Opponent = Pick<Fighter, "user_id" | "name" | "location" | "occupation">;

/** What a fight is fought with, and for how many minutes. */
export interface FightPlan {
  fight_type: string;
  length_minutes: number;
}

interface ChallengeScreenProps {
  fighter: Opponent;
  /** "" for none. */
  error: string;
  isSending: boolean;
  onBack: () => void;
  /** The start is an instant. */
  onSend: (plan: FightPlan, start: string) => void;
  onFightNow: (plan: FightPlan) => void;
}

const LIFTS = challengeLifts.map((value) => ({ value, label: fightLabel(value) }));
const LENGTHS = FIGHT_LENGTHS.map((value) => ({
  value,
  label: String(value),
  spoken: lengthLabel(value),
}));

/** Sets up a fight with one fighter, for now or for one of the next seven days. */
export function ChallengeScreen(props: ChallengeScreenProps) {
  const { fighter, error, isSending, onBack, onSend, onFightNow } = props;
  useHardwareBack(onBack);
  const now = useNow();
  const half = useBeginning(110);
  const form = useRef<ScrollView>(null);
  const [lift, setLift] = useState(LIFTS[0].value);
  const [minutes, setMinutes] = useState<number | null>(null);
  const [date, setDate] = useState("");
  const [clock, setClock] = useState("");

  const plan = minutes === null ? null : { fight_type: lift, length_minutes: minutes };
  const start = localInstant(date, clock);
  const isAhead = start !== null && isFutureInstant(start, now);
  const when = startWords(date, clock, now);
  return (
    <View style={styles.page}>
      <StageHeader title="Send the fight" meta="Shown in your time." onBack={onBack} />
      <ScrollView ref={form} style={styles.form} contentContainerStyle={styles.questions}>
        <FighterPair
          left={{ name: "You", isYou: true }}
          right={{ name: fighter.name, caption: placeLine(fighter) }}
        />
        <Question title="Lift">
          <RadioChips label="Lift" choices={LIFTS} chosen={lift} onChoose={setLift} />
        </Question>
        <Question title="Length">
          <RadioChips
            row="shared"
            label="Length"
            choices={LENGTHS}
            chosen={minutes}
            onChoose={setMinutes}
          />
        </Question>
        <Question title="Pick a time">
          {/* In one row, or the time stands out of sight, and nothing says why the fight can't be sent. */}
          <RadioChips
            row="scrolling"
            label="Day"
            choices={daysFrom(now)}
            chosen={date}
            onChoose={(day) => {
              setDate(day);
              // What is still missing stands last, in large letters out of sight.
              if (!clock) form.current?.scrollToEnd();
            }}
          />
        </Question>
        <Question title="Time">
          <TimeClock clock={clock} onSet={setClock} />
        </Question>
      </ScrollView>
      <View style={styles.dock}>
        {plan && when !== "" && (
          <NewsText role="status" style={glowText.line}>
            {`${when} for ${lengthLabel(plan.length_minutes)}.`}
          </NewsText>
        )}
        {plan && start && !isAhead && <Text style={glowText.lede}>Pick a later time.</Text>}
        <ErrorNote error={error} />
        <View style={styles.buttons}>
          <View style={half}>
            <ZonePress
              label="Fight now"
              aria-label={`Fight ${fighter.name} now`}
              isBusy={isSending}
              disabled={!plan}
              onPress={() => plan && onFightNow(plan)}
            />
          </View>
          <View style={half}>
            <ZonePress
              isFilled
              label="Send the fight"
              aria-label={`Send the fight to ${fighter.name}`}
              isBusy={isSending}
              disabled={!plan || !isAhead}
              onPress={() => plan && start && onSend(plan, start)}
            />
          </View>
        </View>
      </View>
    </View>
  );
}

/** What is pressed is a day of now, however long the form has been open. */
const daysFrom = (now: Date) =>
  nextSevenDays(now).map(({ date, label }) => ({ value: date, label }));

const Question = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.question}>
    <Text style={glowText.label}>{title}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: { ...glowLook.card, flexGrow: 0, marginHorizontal: 12, padding: 0 },
  questions: { gap: 12, padding: 14 },
  question: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderColor: homeOnGlow.line },
  dock: { ...glowLook.card, gap: 8, margin: 12, marginTop: 8, padding: 14 },
  buttons: glowLook.wrap,
});
