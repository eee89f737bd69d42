/*
 * Shows the small marks at several sizes next to each other: coins, dots, discs with letters and
 * the faces a user can pick. There is no state; the specimens are fixed elements, partly made by
 * mapping over lists.
 */
import { View } from "react-native";
import { PickerAvatar } from "../../src/personas/avatars/PickerAvatar";
import { PICKER_AVATARS } from "../../src/personas/avatars/profile-avatar";
import { CurrencyMark } from "../../src/ui/CurrencyMark";
import { Dot } from "../../src/ui/Dot";
import { glowLook } from "../../src/ui/glow/glow-look";
import { homeLook } from "../../src/ui/look/home-look";
import { PersonDisc } from "../../src/ui/PersonDisc";
import { PulseDot } from "../../src/ui/PulseDot";

/**
 * "as const" keeps the three ids as literal types, where a plain array would widen them to string.
 */
const COINS = ["volt", "pulse", "credit"] as const;

/**
 * The coins become one flat row of nine, three sizes of each, with keys such as "volt16". Faces
 * come from PICKER_AVATARS, so an added one appears by itself, and face 3 is repeated at 32 to
 * show a small one.
 */
export const markSpecimens = [
  {
    title: "Coins",
    node: (
      <View style={glowLook.row}>
        {COINS.flatMap((id) =>
          [16, 28, 64].map((size) => <CurrencyMark key={id + size} id={id} size={size} />),
        )}
      </View>
    ),
  },
  {
    title: "Dots, and one that beats while something goes on",
    node: (
      <View style={glowLook.row}>
        <Dot />
        <Dot size={8} color={homeLook.emerald} />
        <PulseDot color={homeLook.coral} />
        <PulseDot active={false} color={homeLook.coral} />
      </View>
    ),
  },
  {
    title: "People with an account",
    node: (
      <View style={glowLook.row}>
        <PersonDisc letters="AM" />
        <PersonDisc letters="AM" size={64} />
        <PersonDisc letters="AM" size={104} />
      </View>
    ),
  },
  {
    title: "Faces of the user",
    node: (
      <View style={glowLook.row}>
        {PICKER_AVATARS.map(({ id }) => (
          <PickerAvatar key={id} id={id} size={72} />
        ))}
        <PickerAvatar id={3} size={32} />
      </View>
    ),
  },
];
