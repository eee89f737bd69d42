/*
 * Draws the design tokens as they come out at run time: colours as swatches, typefaces as lines of
 * text, shadows under small cards, and the glow. Fixed palettes go straight into Swatches. Looks
 * that depend on the appearance need useDsTheme, a hook that may run only during rendering, so
 * each has a small component that resolves it and passes the result on.
 */
import { View } from "react-native";
import { resolveLoginLook } from "../../src/onboarding/login/login-look";
import { useBoard } from "../../src/ui/board/board-theme";
import {
  homeGlowCardFace,
  homeGlowCompactStyle,
  homeGlowStyle,
  homeOnGlow,
} from "../../src/ui/glow/glow";
import { glowLook } from "../../src/ui/glow/glow-look";
import { LineIcon } from "../../src/ui/LineIcon";
import { resolveClay } from "../../src/ui/look/clay";
import { colors, resolveColorScheme } from "../../src/ui/look/color-schemes";
import { resolveHomeLook } from "../../src/ui/look/home-look";
import { softly } from "../../src/ui/look/palette";
import { homeCardShadow, homeSoftShadow, liftStyle } from "../../src/ui/look/shadows";
import { useDsTheme } from "../../src/ui/look/theme";
import { italicFace, signatureFace } from "../../src/ui/look/typefaces";
import { typography } from "../../src/ui/look/typography";
import { Text } from "../../src/ui/text";

/**
 * Takes any flat map of names to colours, so a new token gets its swatch with no change here.
 * Every value becomes a background colour, so the map may hold nothing else.
 */
function Swatches({ of }: { of: Record<string, string> }) {
  const { ink, line } = useBoard();
  // The stretch comes after glowLook.wrap to win over its alignment. The border keeps a swatch's
  // outline visible when its colour matches what lies behind.
  return (
    <View style={[glowLook.wrap, { alignItems: "stretch" }]}>
      {Object.entries(of).map(([name, color]) => (
        <View key={name} style={{ width: 84 }}>
          <View style={{ height: 32, borderWidth: 1, borderColor: line, backgroundColor: color }} />
          <Text style={{ fontSize: 10, color: ink }}>{name}</Text>
        </View>
      ))}
    </View>
  );
}

function SchemeSwatches() {
  return <Swatches of={resolveColorScheme(useDsTheme().appearance)} />;
}

function HomeSwatches() {
  return <Swatches of={resolveHomeLook(useDsTheme().appearance)} />;
}

function LoginSwatches() {
  return <Swatches of={resolveLoginLook(useDsTheme().appearance)} />;
}

function TypeScale() {
  const { ink } = useBoard();
  // The two extra faces come from functions, unlike the entries of typography. Added last, they
  // would replace entries of the same name.
  const faces = { ...typography, signature: signatureFace(), italic: italicFace() };
  return Object.entries(faces).map(([name, face]) => (
    <Text key={name} style={[face, { color: ink }]}>
      {name}
    </Text>
  ));
}

function Shadows() {
  const clay = resolveClay(useDsTheme().appearance);
  // The clay look holds just the shadow's value, so it is wrapped as boxShadow; the other three
  // are already styles. The keys are what the cards display.
  const shadows = {
    lift: liftStyle,
    "home card": homeCardShadow,
    "home soft": homeSoftShadow,
    clay: { boxShadow: clay.card },
  };
  return (
    <View style={{ flexDirection: "row", gap: 16, padding: 16 }}>
      {Object.entries(shadows).map(([name, shadow]) => (
        <View key={name} style={[{ padding: 12, backgroundColor: softly.card }, shadow]}>
          <Text>{name}</Text>
        </View>
      ))}
    </View>
  );
}

function Glow() {
  // Space-between sends the card to the top and the compact strip to the bottom, which leaves the
  // glow bare between them.
  return (
    <View style={[homeGlowStyle, { height: 480, padding: 24, justifyContent: "space-between" }]}>
      <View style={[homeGlowCardFace, { borderRadius: 24, padding: 16 }]}>
        <Text style={{ color: homeOnGlow.ink }}>A card on the glow</Text>
        <Text style={{ color: homeOnGlow.muted }}>with muted ink</Text>
      </View>
      <View style={[homeGlowCompactStyle, { height: 64, borderRadius: 32 }]} />
    </View>
  );
}

export const tokenSpecimens = [
  { title: "Base palette", node: <Swatches of={softly} /> },
  { title: "Colour scheme", node: <SchemeSwatches /> },
  { title: "Colours that stay light", node: <Swatches of={colors} /> },
  { title: "Home look", node: <HomeSwatches /> },
  { title: "Login look", node: <LoginSwatches /> },
  { title: "Type scale and faces", node: <TypeScale /> },
  { title: "Shadows", node: <Shadows /> },
  { title: "Glow", node: <Glow /> },
  {
    title: "An icon from a path",
    node: <LineIcon path="M5 12h14M13 6l6 6-6 6" size={24} color={softly.body} />,
  },
];
