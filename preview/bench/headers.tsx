import { ScrollView, View } from "react-native";
import { GlowButton } from "../../src/ui/glow/GlowButton";
import { GlowHeader } from "../../src/ui/glow/GlowHeader";
import { homeOnGlow } from "../../src/ui/glow/glow";
import { glowText } from "../../src/ui/glow/glow-look";
import { IconButton } from "../../src/ui/glow/IconButton";
import { icons } from "../../src/ui/icons";
import { disc } from "../../src/ui/look/disc";
import { Text } from "../../src/ui/text";
import type { BenchParts } from "./bench-part";

const nothing = () => {};

const TITLES = [
  "Rooms",
  "Thiruvananthapuram trip",
  "Neighbourhood recipes and kitchen experiments",
  "priyanka.raghunathan@kiru.example",
];

const AROUND = {
  alone: {},
  "with all that it can have": {
    face: <View style={{ ...disc(44), backgroundColor: homeOnGlow.chip }} />,
    kicker: <Text style={glowText.caption}>KIRU • Vault</Text>,
    aside: "Winter",
    subtitle:
      "Teaches the old holds of the harbour's wrestlers, mends nets, and cooks for the boats",
  },
};

const ENDS = {
  nothing: undefined,
  "a button": <IconButton label="Search" icon={icons.search} onPress={nothing} />,
  "three buttons": (
    <>
      <IconButton label="Search" icon={icons.search} onPress={nothing} />
      <IconButton label="Grid" icon={icons.grid} onPress={nothing} />
      <GlowButton label="New private zone" onPress={nothing} />
    </>
  ),
};

/** Short and long titles with little and much around them. */
const Headers = () => (
  <ScrollView>
    {TITLES.map((title) =>
      Object.entries(AROUND).map(([around, parts]) =>
        Object.entries(ENDS).map(([end, children]) => {
          const name = `${title}, ${around}, ${end} at the end`;
          return (
            <View key={name} role="region" aria-label={name}>
              <GlowHeader {...parts} title={title} onBack={nothing}>
                {children}
              </GlowHeader>
            </View>
          );
        }),
      ),
    )}
  </ScrollView>
);

export const headerParts: BenchParts = { Headers };
