/*
 * Draws the head of the people page: the caller's title over a fixed subtitle in three styles. The
 * search button is there only when the caller gives it something to open.
 */
import { StyleSheet } from "react-native";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";

interface PeopleHeaderProps {
  title: string;
  onBack?: () => void;
  onOpenSearch?: () => void;
}

export const PeopleHeader = ({ title, onBack, onOpenSearch }: PeopleHeaderProps) => (
  <GlowHeader
    title={title}
    subtitle={
      <Text style={styles.line}>
        <Text style={styles.people}>people</Text>
        <Text style={styles.star}> ✦ </Text>
        <Text style={styles.topic}>Vibe Check & Context</Text>
      </Text>
    }
    backPressScale={0.95}
    onBack={onBack}
  >
    {onOpenSearch && (
      <IconButton
        label="Search contacts"
        icon={icons.search}
        pressScale={0.95}
        onPress={onOpenSearch}
      />
    )}
  </GlowHeader>
);

/**
 * The subtitle nests its parts inside one Text, so they flow as a single run and take from `line`
 * what their own style leaves out; `star`, for one, sets just a colour.
 */
const styles = StyleSheet.create({
  line: { ...glowText.caption, flexShrink: 1 },
  topic: { ...glowText.capitals, letterSpacing: 0 },
  people: { ...italicFace(), fontSize: 16 },
  star: { color: homeOnGlow.ink },
});
