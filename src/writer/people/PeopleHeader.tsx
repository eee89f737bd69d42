import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { BackButton } from "../../ui/HeaderRow";
import { icons } from "../../ui/icons";
import { italicFace } from "../../ui/look/typefaces";
import { PageTitle } from "../../ui/PageTitle";
import { Text } from "../../ui/text";

interface PeopleHeaderProps {
  title: string;
  onBack?: () => void;
  onOpenSearch?: () => void;
}

export function PeopleHeader({ title, onBack, onOpenSearch }: PeopleHeaderProps) {
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <View style={styles.slot}>
          {onBack && <BackButton edge={homeOnGlow.chipLine} pressScale={0.95} onPress={onBack} />}
        </View>
        <PageTitle numberOfLines={1} style={styles.title}>
          {title}
        </PageTitle>
        <View style={styles.slot}>
          {onOpenSearch && (
            <IconButton
              label="Search contacts"
              icon={icons.search}
              pressScale={0.95}
              onPress={onOpenSearch}
            />
          )}
        </View>
      </View>
      <Text numberOfLines={1} style={styles.subtitle}>
        <Text style={styles.people}>people</Text>
        <Text style={styles.star}> ✦ </Text>
        <Text style={glowText.capitals}>Vibe Check & Context</Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 4, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  slot: { alignItems: "center", justifyContent: "center", width: 48, height: 48 },
  title: {
    ...glowText.headline,
    flex: 1,
    fontSize: 24,
    lineHeight: 30,
    textAlign: "center",
  },
  subtitle: { ...glowText.caption, ...glowLook.tag, alignSelf: "center" },
  people: { ...italicFace(), fontSize: 16 },
  star: { color: homeOnGlow.ink },
});
