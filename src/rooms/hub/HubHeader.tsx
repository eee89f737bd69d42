import { StyleSheet } from "react-native";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { RoundAddButton } from "../../ui/glow/RoundAddButton";
import { icons } from "../../ui/icons";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";

interface HubHeaderProps {
  onBack: () => void;
  onOpenSearch: () => void;
  onCreate: () => void;
}

export function HubHeader({ onBack, onOpenSearch, onCreate }: HubHeaderProps) {
  return (
    <GlowHeader
      title="Rooms"
      subtitle={
        // One text: on a narrow phone it breaks between its last words.
        <Text style={styles.line}>
          <Text style={styles.word}>join</Text>
          <Text style={styles.dot}> • </Text>
          {"Shared Spaces &\u00a0Finds"}
        </Text>
      }
      backLabel="Go Back"
      backPressScale={0.95}
      onBack={onBack}
    >
      <IconButton
        label="Search rooms, topics, or paste invite"
        icon={icons.search}
        pressScale={0.95}
        onPress={onOpenSearch}
      />
      <RoundAddButton label="Create a room" onPress={onCreate} />
    </GlowHeader>
  );
}

const styles = StyleSheet.create({
  word: { ...italicFace(), fontSize: 15, textTransform: "none", color: homeOnGlow.ink },
  dot: { fontSize: 15, color: "#FB923C" },
  line: {
    ...glowText.caption,
    ...glowText.capitals,
    flexShrink: 1,
    lineHeight: 20,
    color: "#FDBA74",
  },
});
