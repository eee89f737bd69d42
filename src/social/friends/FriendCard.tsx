import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Lede } from "../../ui/glow/Lede";
import { KeyboardScrollView } from "../../ui/keyboard/KeyboardScrollView";
import { PersonDisc } from "../../ui/PersonDisc";
import { Text } from "../../ui/text";
import { ActionButtons, type ActionButtonsProps } from "./ActionButtons";
import { HEADS } from "./heads";
import { PersonNote } from "./NoteField";
import { handleOf, initialsOf, nameOf } from "./person-name";

interface FriendCardProps extends ActionButtonsProps {
  deviceKey: string;
}

/** Who somebody is, and what can be done about them. */
export function FriendCard({ deviceKey, ...props }: FriendCardProps) {
  const { person } = props;
  const name = nameOf(person);
  const handle = handleOf(person);
  return (
    <KeyboardScrollView contentContainerStyle={styles.page}>
      <Lede text={HEADS.profile.text} />
      <View style={styles.card}>
        <PersonDisc letters={initialsOf(name)} size={64} />
        <Text style={[glowText.headline, styles.line]}>{name}</Text>
        {handle !== "" && <Text style={[glowText.label, styles.line]}>{handle}</Text>}
        {person.bio !== "" && <Text style={[glowText.lede, styles.line]}>{person.bio}</Text>}
        <PersonNote {...{ deviceKey, person }} isAlone />
        <ActionButtons {...props} />
      </View>
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
  card: { ...glowLook.card, alignItems: "center" },
  // A word without end breaks, in a browser too.
  line: { maxWidth: "100%", textAlign: "center" },
});
