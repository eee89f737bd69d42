/*
 * Lets the user choose a lift and a clock, shows how much of that lift was done, and lists its
 * past visits. The chosen lift drives the guide, the total, the start button and the list
 * together. The desk and the errors come from the parent, and a start is only reported to it; the
 * choices are kept here and are lost when the page goes.
 */
import { useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { ChoiceChips } from "../../../ui/glow/ChoiceChips";
import { CountedHeading } from "../../../ui/glow/CountedHeading";
import { EmptyNote } from "../../../ui/glow/EmptyNote";
import { GlowHeader } from "../../../ui/glow/GlowHeader";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { PageNote } from "../../../ui/glow/PageNote";
import { WhyEmpty } from "../../../ui/glow/WhyEmpty";
import { Text } from "../../../ui/text";
import { TutorialGuide } from "../../../ui/tutorials/TutorialGuide";
import type { Lift } from "../../core/lift-table";
import { fightLabel } from "../../core/lifts";
import { ZonePress } from "../../core/look/ZonePress";
import { gameStory } from "../../core/tutorials/game-stories";
import type { PracticeDesk, PracticeSession } from "./practice-client";
import { PRACTICE_LIFTS, type PracticeKind } from "./practice-kinds";
import {
  PRACTICE_CLOCKS,
  practiceClockLabel,
  sessionsFor,
  totalFor,
  visitLine,
} from "./practice-rules";

interface PracticePickerProps {
  /**
   * Its totals hold one entry for each offered lift, so a lift that was never done counts 0.
   */
  desk: PracticeDesk;
  /** Why newer visits can't be told, if who sees these is to know; else "". */
  errorBelow: (shown: readonly PracticeSession[]) => string;
  /**
   * Offered as the retry where the list is empty because of an error.
   */
  onReload: () => Promise<unknown>;
  isStarting: boolean;
  /** Why a run couldn't begin. */
  error: string;
  /**
   * Null minutes mean a run without a clock.
   */
  onStart: (lift: PracticeKind, minutes: number | null) => void;
  onBack: () => void;
}

/**
 * The label serves as the id as well, so no two clocks may share a label.
 */
const CLOCKS = PRACTICE_CLOCKS.map((minutes) => {
  const label = practiceClockLabel(minutes);
  return { id: label, label, minutes };
});

/** What to practise and for how long, and what was done before. */
export function PracticePicker(props: PracticePickerProps) {
  const { desk, errorBelow, isStarting, error, onStart, onBack } = props;
  const [lift, setLift] = useState<Lift>("squat");
  // Holds the label and not the minutes, since null is a real choice of minutes.
  const [clock, setClock] = useState(CLOCKS[0].id);
  const title = fightLabel(lift);
  const visits = sessionsFor(desk, lift);
  // Depends on the visits of the chosen lift, so changing the lift can change whether an error is
  // told.
  const unread = errorBelow(visits);
  // Turns the chosen label back into minutes: an entry with 2 passes 2, one without a clock passes
  // null. Both the guide's action and the button call it, so they start the same run.
  const start = () => onStart(lift, CLOCKS.find(({ id }) => id === clock)?.minutes ?? null);

  // Given to the list as its header, so the choices scroll away with the visits and stay when
  // there are none.
  const choices = (
    <View style={styles.choices}>
      <Text style={[glowText.line, glowLook.plate]}>
        Pick a lift. Train alone. The count is saved for you.
      </Text>
      <TutorialGuide story={gameStory(lift)} bannerHeight={176} onAction={start}>
        <ChoiceChips
          wraps
          choices={PRACTICE_LIFTS.map((id) => ({
            id,
            label: fightLabel(id),
            count: totalFor(desk, id),
          }))}
          chosen={lift}
          onChoose={setLift}
        />
      </TutorialGuide>
      <CountedHeading title="Clock" />
      <ChoiceChips wraps choices={CLOCKS} chosen={clock} onChoose={setClock} />
      <View accessible style={[glowLook.card, styles.total]}>
        <Text style={styles.number}>{totalFor(desk, lift)}</Text>
        <Text style={glowText.lede}>{`${title} practiced`}</Text>
      </View>
      <ZonePress
        isFilled
        label="Enter practice"
        aria-label={`Enter practice for ${title}`}
        isBusy={isStarting}
        onPress={start}
      />
      <CountedHeading title="Past visits" />
    </View>
  );

  // An empty list tells why it is empty, unless a start is under way or the note at the foot says
  // the same. With the same text in both places, the user would read one failure twice. "No visits
  // yet" is left for the case without an error.
  return (
    <>
      <GlowHeader title="Practice zone" onBack={onBack} />
      <FlatList
        data={visits}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <View style={[glowLook.card, styles.visit]}>
            <Text style={glowText.line}>{visitLine(item)}</Text>
          </View>
        )}
        ListHeaderComponent={choices}
        ListEmptyComponent={
          <WhyEmpty
            error={unread}
            isTold={isStarting || unread === error}
            onTryAgain={props.onReload}
          >
            <EmptyNote title="No visits yet" text="A counted practice shows here." />
          </WhyEmpty>
        }
        contentContainerStyle={styles.content}
      />
      <PageNote error={error} />
    </>
  );
}

/**
 * In number the sizes come after the spread headline and so win over it; digits of equal width
 * keep the total from shifting.
 */
const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
  choices: { gap: 16 },
  total: { gap: 0 },
  number: { ...glowText.headline, fontSize: 40, lineHeight: 46, fontVariant: ["tabular-nums"] },
  visit: { paddingVertical: 14 },
});
