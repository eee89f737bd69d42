/** The phone's size of letters, which the page's address may ask for: "?letters=1.3". */
import { type ComponentProps, createContext, use } from "react";
import type { TextStyle } from "react-native";
import {
  StyleSheet,
  useWindowDimensions as useWebDimensions,
  Text as WebText,
  TextInput as WebTextInput,
} from "react-native-web";

const asked = Number(new URLSearchParams(window.location.search).get("letters"));
const scale = asked > 0 ? asked : 1;

/** Of a text that names no size. */
const PLAIN_SIZE = 14;

type Growth = Pick<ComponentProps<typeof WebText>, "allowFontScaling" | "maxFontSizeMultiplier">;

const growthOf = ({ allowFontScaling = true, maxFontSizeMultiplier: most }: Growth) =>
  allowFontScaling ? Math.min(scale, most || scale) : 1;

/** As Android does it, which makes the lines higher and the gaps between letters wider too. */
function grown(style: unknown, growth: number, plainSize?: number): TextStyle {
  const flat: TextStyle = StyleSheet.flatten(style) ?? {};
  const { fontSize = plainSize, lineHeight, letterSpacing } = flat;
  const sizes = Object.entries({ fontSize, lineHeight, letterSpacing }).flatMap(([name, size]) =>
    typeof size === "number" ? [[name, size * growth]] : [],
  );
  return { ...flat, ...Object.fromEntries(sizes) };
}

/** How the text around grows; null outside of any. */
const Around = createContext<Growth | null>(null);

function GrowingText({ style, ...props }: ComponentProps<typeof WebText>) {
  const around = use(Around);
  const growth = {
    allowFontScaling: props.allowFontScaling ?? around?.allowFontScaling,
    maxFontSizeMultiplier: props.maxFontSizeMultiplier ?? around?.maxFontSizeMultiplier,
  };
  // Inside another text one without a size has that one's, which has grown already.
  const look = grown(style, growthOf(growth), around ? undefined : PLAIN_SIZE);
  return (
    <Around value={growth}>
      <WebText {...props} style={look} />
    </Around>
  );
}

function GrowingTextInput({ style, ...props }: ComponentProps<typeof WebTextInput>) {
  return <WebTextInput {...props} style={grown(style, growthOf(props), PLAIN_SIZE)} />;
}

const useGrowingDimensions: typeof useWebDimensions = () => ({
  ...useWebDimensions(),
  fontScale: scale,
});

// Letters of the usual size take no detour.
export const Text = scale === 1 ? WebText : GrowingText;
export const TextInput = scale === 1 ? WebTextInput : GrowingTextInput;
export const useWindowDimensions = scale === 1 ? useWebDimensions : useGrowingDimensions;
