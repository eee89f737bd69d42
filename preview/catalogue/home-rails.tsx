/*
 * Shows the parts that make up the rails of home: section heads, a rail of games, a notched rail
 * with awkward cards, and the marks. Most specimens stand inside Page, which gives them a fixed
 * width and the glow style of home, whatever the width of the catalogue. Handlers do nothing, so
 * pressing a card or "All" leads nowhere. The specimens are built while the module loads, and one
 * address in them reads window.location, so window must exist by then.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { SvgXml } from "react-native-svg";
import cover from "../../src/assets/places/cover.jpg";
import { HomeGamesRail } from "../../src/home/rails/HomeGamesRail";
import * as marks from "../../src/home/rails/marks";
import { NotchedRail } from "../../src/home/rails/NotchedRail";
import { SectionHead } from "../../src/home/rails/SectionHead";
import { homeGlowCompactStyle, homeOnGlow } from "../../src/ui/glow/glow";

/**
 * Given where a handler is wanted. The card "Leads nowhere" gets none at all, which is how a card
 * at rest is shown.
 */
const nothing = () => {};

/** As wide as a phone, with the margins of home. */
const Page = ({ width, children }: { width: number; children: ReactNode }) => (
  <View
    style={{
      ...homeGlowCompactStyle,
      width,
      gap: 16,
      paddingHorizontal: 20,
      paddingVertical: 16,
      overflow: "hidden",
    }}
  >
    {children}
  </View>
);

/**
 * Serves as label, line and tag of one card at once. On a Page of 360 with 20 of padding at either
 * side, only 320 are left for the rail, so the words have to be cut or wrapped. The emoji at the
 * end takes two UTF-16 units, which a cut by index could split.
 */
const LONG = "Bengaluru morning runners, slow breakfasts and the long way home 🏃";

/**
 * The marks at the end come from Object.entries over the whole marks module, so a new export there
 * shows up by itself and has to be SVG text. Each is drawn at 24 by 24 and at 54 by 40, to be
 * judged both as a mark and as a cover.
 */
export const homeRailSpecimens = [
  {
    title: "Heads of sections",
    node: (
      <Page width={360}>
        <SectionHead title="Setup" mark={marks.setupMark} />
        <SectionHead
          title="Fighters"
          lede="Recently active fighters."
          mark={marks.fightersMark}
          actionLabel="All"
          onAction={nothing}
        />
        <SectionHead title="Without a mark" />
      </Page>
    ),
  },
  {
    title: "A rail of pictures",
    node: (
      <Page width={430}>
        <HomeGamesRail onOpenPublic={nothing} onTryGame={nothing} />
      </Page>
    ),
  },
  {
    title: "Long words, a picture that doesn't come, a drawing, no cover, and a card that rests",
    node: (
      <Page width={360}>
        <NotchedRail
          title="Rooms"
          lede="Rooms you are already in."
          mark={marks.roomsMark}
          actionLabel="All"
          onAction={nothing}
          items={[
            { id: "1", label: LONG, line: LONG, tag: LONG, image: cover, onPress: nothing },
            {
              id: "2",
              label: "Gone",
              line: "Its picture is gone",
              tag: "Public",
              image: cover,
              imageUrl: `${window.location.origin}/pictures/gone.jpg`,
              onPress: nothing,
            },
            {
              id: "3",
              label: "Arjun vs Priya",
              line: "Squats",
              tag: "Open",
              coverXml: marks.battleMark,
              onPress: nothing,
            },
            { id: "4", label: "Nothing", line: "Leads nowhere", tag: "Off" },
          ]}
        />
      </Page>
    ),
  },
  {
    title: "Marks and covers",
    node: (
      <View style={{ flexDirection: "row", flexWrap: "wrap", gap: 12 }}>
        {Object.entries(marks).map(([name, xml]) => (
          <View
            key={name}
            style={{
              flexDirection: "row",
              alignItems: "center",
              gap: 12,
              padding: 12,
              borderRadius: 14,
              backgroundColor: homeOnGlow.plate,
            }}
          >
            <SvgXml xml={xml} width={24} height={24} />
            <SvgXml xml={xml} width={54} height={40} />
          </View>
        ))}
      </View>
    ),
  },
];
