import { StyleSheet, View } from "react-native";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { disc } from "../../ui/look/disc";
import { homeUiFace } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { memberInitial } from "./member-initial";

/** A few of the room's people, the user always among them. */
export function MemberDiscs({ names }: { names: readonly string[] }) {
  const marks = names.slice(0, MOST).map(memberInitial);
  if (!marks.includes("You")) marks.push("You");
  return (
    <View aria-hidden style={styles.discs}>
      {marks.map((mark, place) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a disc is its place
          key={place}
          style={[
            styles.disc,
            { zIndex: marks.length - place, backgroundColor: WASHES[place] },
            mark === "You" && styles.user,
          ]}
        >
          <Text
            allowFontScaling={false}
            style={[styles.mark, place > 0 && styles.covered, mark === "You" && styles.userMark]}
          >
            {mark}
          </Text>
        </View>
      ))}
    </View>
  );
}

const MOST = 3;
const WASHES = [homeOnGlow.chip, homeGlowCardPlate, "#4A2030"];
const OVERLAP = 8;

const styles = StyleSheet.create({
  discs: { flexDirection: "row", paddingStart: OVERLAP },
  disc: {
    ...disc(24),
    marginStart: -OVERLAP,
    borderWidth: 1,
    borderColor: homeOnGlow.chipLine,
  },
  user: { backgroundColor: homeOnGlow.ink },
  mark: { ...homeUiFace(), color: homeOnGlow.ink, fontSize: 11, lineHeight: 14 },
  // In the middle of what the disc before leaves free.
  covered: { paddingStart: OVERLAP - 2 },
  userMark: { color: homeOnGlow.plate, fontSize: 8 },
});
