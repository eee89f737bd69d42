import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { PersonDisc } from "../../ui/PersonDisc";
import { Text } from "../../ui/text";
import { restOfRow } from "../../ui/use-beginning";
import { useLines } from "../../ui/use-lines";
import { ActionButtons, type ActionButtonsProps } from "./ActionButtons";
import { PersonNote } from "./NoteField";
import { handleOf, initialsOf, nameOf } from "./person-name";

interface FriendRowProps extends ActionButtonsProps {
  deviceKey: string;
  onOpen: (userId: string) => void;
}

/** Somebody in a list, with what can be done about them; the rest of the row opens their profile. */
export const FriendRow = memo(function FriendRow({ deviceKey, onOpen, ...props }: FriendRowProps) {
  const lines = useLines();
  const { person, isBusy } = props;
  const name = nameOf(person);
  const handle = handleOf(person);
  return (
    <View style={styles.row}>
      <CalmButton onPress={() => onOpen(person.user_id)} style={styles.person}>
        <PersonDisc letters={initialsOf(name)} />
        <View style={styles.names}>
          <Text numberOfLines={lines(1)} style={glowText.line}>
            {name}
          </Text>
          {handle !== "" && (
            <Text numberOfLines={lines(1)} style={glowText.caption}>
              {handle}
            </Text>
          )}
          {person.note !== "" && (
            <Text numberOfLines={lines(2)} style={glowText.lede}>
              {person.note}
            </Text>
          )}
        </View>
      </CalmButton>
      <ActionButtons {...props} />
      {!isBusy && <PersonNote {...{ deviceKey, person }} />}
    </View>
  );
});

const EDGE = 14;

const styles = StyleSheet.create({
  row: {
    ...glowLook.card,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "flex-end",
    padding: EDGE,
  },
  // Beside narrow buttons on a line, above wide ones. Up to the edges of the card.
  person: {
    ...glowLook.row,
    ...restOfRow,
    // Wider than the row, by its margins.
    maxWidth: undefined,
    flexBasis: 200,
    gap: 12,
    margin: -EDGE,
    padding: EDGE,
  },
  // Each line no wider than its words, so that those from right to left begin beside the disc too.
  names: { flex: 1, minWidth: 0, alignItems: "flex-start" },
});
