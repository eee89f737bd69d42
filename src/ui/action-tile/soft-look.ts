/*
 * Builds the colours of the soft tiles and the styles that depend on them. The home look of each
 * appearance is taken once at load and extended with tile colours, and resolveSoftLook hands both
 * to resolveScreenLook to choose from. Cards and rows then pass the chosen look to wellTint and
 * tagStyle, which turn an item's well or tone into colours.
 */
import type { TextStyle } from "react-native";
import { homeUiFace, resolveHomeLook } from "../look/home-look";
import { softly } from "../look/palette";
import { type Appearance, resolveScreenLook } from "../look/screen-look";
import type { ActionTileItem } from "./item";

const lightHome = resolveHomeLook("light");
const darkHome = resolveHomeLook("dark");

/**
 * The spread stands first, so a key written below it wins over one of the same name in the home
 * look.
 */
const light = {
  ...lightHome,
  edge: "rgba(255, 255, 255, 0.8)",
  selected: softly.sage,
  selectedLede: softly.fieldInk,
  pill: lightHome.noir,
  /** On the pill and on the live disc. */
  bright: "#FFFFFF",
  faceEdge: lightHome.white,
  sunInk: "#78350F",
  emeraldEdge: "#D1FAE5",
};

/**
 * Taken from the light palette, so a colour added there has to be given in the dark one too before
 * the types agree.
 */
export type SoftLook = typeof light;

const dark: SoftLook = {
  ...darkHome,
  edge: darkHome.noir10,
  selected: "#2A332C",
  selectedLede: "#A8A29E",
  pill: "#44403C",
  bright: "#FAF7F2",
  faceEdge: darkHome.sand100,
  sunInk: "#FDE68A",
  emeraldEdge: "#2A4A38",
};

/** The home look with the colours that only tiles have. */
export function resolveSoftLook(appearance: Appearance): SoftLook {
  return resolveScreenLook(appearance, light, dark);
}

/**
 * Colours only: whoever uses a tint has to set a border width, or borderColor shows nothing.
 */
interface Tint {
  backgroundColor: string;
  borderColor: string;
}

export function wellTint(look: SoftLook, well: ActionTileItem["well"]): Tint {
  switch (well) {
    case "sun":
      return { backgroundColor: look.sun15, borderColor: look.sun20 };
    case "coral":
      return { backgroundColor: look.coral10, borderColor: look.coral15 };
    case "muted":
      return { backgroundColor: look.noir05, borderColor: look.noir05 };
    // Also the case of an item without a well, as the field is optional.
    default:
      return { backgroundColor: look.sand200, borderColor: look.noir05 };
  }
}

/**
 * The tint is spread last, over the shape that all tones share.
 */
export function tagStyle(look: SoftLook, tone: ActionTileItem["tagTone"]): TextStyle {
  return { ...tag, ...tagTint(look, tone) };
}

/**
 * A tag of one line is 12 + 2 × 3 + 2 × 1 = 20 high, and its text has 96 - 16 - 2 = 78 of width
 * before it is cut off.
 */
const tag: TextStyle = {
  ...homeUiFace("700"),
  maxWidth: 96,
  paddingHorizontal: 8,
  paddingVertical: 3,
  borderWidth: 1,
  borderRadius: 999,
  fontSize: 10,
  lineHeight: 12,
};

/**
 * Like wellTint, but with a text colour to go with each fill. An item with a tag and no tone gets
 * the neutral default.
 */
function tagTint(look: SoftLook, tone: ActionTileItem["tagTone"]): Tint & { color: string } {
  switch (tone) {
    case "coral":
      return { backgroundColor: look.coral10, borderColor: look.coral15, color: look.coral };
    case "emerald":
      return {
        backgroundColor: look.emerald50,
        borderColor: look.emeraldEdge,
        color: look.emerald700,
      };
    case "amber":
      return { backgroundColor: look.amber50, borderColor: look.amber200, color: look.amber800 };
    case "purple":
      return { backgroundColor: look.purple50, borderColor: look.purple100, color: look.purple700 };
    default:
      return { backgroundColor: look.sand200, borderColor: look.noir05, color: look.noir60 };
  }
}
