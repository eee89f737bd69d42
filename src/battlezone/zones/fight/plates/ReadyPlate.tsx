import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../../ui/glow/glow";
import { glowText } from "../../../../ui/glow/glow-look";
import { icons } from "../../../../ui/icons";
import { LineIcon } from "../../../../ui/LineIcon";
import { Text } from "../../../../ui/text";
import type { ZoneMatch } from "../../../core/clients/zone-fights-client";
import { stan } from "../../../core/look/stan";
import { ZonePress } from "../../../core/look/ZonePress";
import { shownName } from "../../../core/people/person-name";
import { readyLine } from "../fight-words";
import { FightCue, type FightCueProps } from "./FightCue";
import { FightPlate } from "./FightPlate";

interface ReadyPlateProps extends FightCueProps {
  match: ZoneMatch;
  youId: string;
  /** The camera sees enough of the user for the fight to start. */
  isInFrame: boolean;
  /** The user has pressed "Ready", and the server hasn't answered yet. */
  isBusy: boolean;
  /** Something else is under way. */
  disabled: boolean;
  onReady: () => void;
  /** Stands beside the rest. */
  tools?: ReactNode;
}

/** Both fighters have to say that they are ready. */
export function ReadyPlate({ match, youId, tools, ...props }: ReadyPlateProps) {
  const { isInFrame, isBusy, disabled, onReady, ...cue } = props;
  const side = (userId: string, name: string, isReady: boolean) => {
    const isYou = userId === youId;
    const known = isYou ? match.you_ready : isReady;
    const canPress = match.you_are_in_it && isYou && isInFrame;
    return (
      <View style={styles.side}>
        <Text numberOfLines={1} style={glowText.label}>
          {shownName(name)}
        </Text>
        {!known && canPress ? (
          <ZonePress
            label="Ready"
            aria-label="Press ready for this fight"
            isFilled
            {...{ isBusy, disabled }}
            onPress={onReady}
          />
        ) : (
          (known || !isYou) && <ReadyMark name={shownName(name)} isReady={known} />
        )}
      </View>
    );
  };
  return (
    <FightPlate label={readyLine(match)} stake={match.stake} tools={tools}>
      {/* Above the button: it comes and goes by itself. */}
      <FightCue {...cue} />
      <View style={styles.sides}>
        {side(match.sender_id, match.sender_name, match.sender_ready)}
        {side(match.recipient_id, match.recipient_name, match.recipient_ready)}
      </View>
    </FightPlate>
  );
}

const ReadyMark = ({ name, isReady }: { name: string; isReady: boolean }) => (
  <View
    accessible
    role="img"
    aria-label={isReady ? `${name} ready` : `${name} is not ready`}
    style={styles.mark}
  >
    {isReady ? (
      <LineIcon path={icons.check} size={24} color={stan.formOk} />
    ) : (
      <View style={styles.dot} />
    )}
  </View>
);

const styles = StyleSheet.create({
  sides: { flexDirection: "row", maxWidth: "100%", gap: 16 },
  side: { flexShrink: 1, alignItems: "center", minWidth: 92, gap: 6 },
  // As high as the button that may take its place.
  mark: { height: 52, justifyContent: "center" },
  dot: { width: 12, height: 12, borderWidth: 2, borderRadius: 6, borderColor: homeOnGlow.muted },
});
