import { Children, type ComponentPropsWithRef, type ReactNode } from "react";
import { Text as PlainText, TextInput as PlainTextInput, StyleSheet } from "react-native";
import { tellBriefly } from "../platform/brief-news";
import { lastPress } from "../platform/last-press";
import { breakable } from "../words/breakable";
import { signsIn } from "../words/letters";
import { toldWhenFull, typedWithin } from "../words/typed-within";
import { typeface } from "./look/typefaces";
import { useLateLetters } from "./use-late-letters";

const regular = typeface("regular");

/**
 * More letters than any screen has room for on a line. Nobody sees what stands beyond, yet 100,000 letters
 * keep a page busy for half a minute.
 */
const LINE = 500;

/** Android makes capitals by the phone's language, which reads "ORİGİNAL" on a Turkish phone. */
const dotsCapitals = "i".toLocaleUpperCase() !== "I";

/** Text in the app's regular face unless its own style names another, also inside other text. */
export function Text({ style, children, ...props }: ComponentPropsWithRef<typeof PlainText>) {
  const letters = (props.numberOfLines || Infinity) * LINE;
  const needsPlainCapitals =
    dotsCapitals && StyleSheet.flatten(style)?.textTransform === "uppercase";
  const shown = (part: ReactNode) => {
    // What can be copied stays as it is, to the sign.
    if (typeof part !== "string" || props.selectable) return part;
    const text = breakable(part.slice(0, letters));
    return needsPlainCapitals ? text.replaceAll("i", "I") : text;
  };
  return (
    <PlainText {...props} style={[regular, style]}>
      {Array.isArray(children) ? Children.map(children, shown) : shown(children)}
    </PlainText>
  );
}

/** Of the example in an empty field: dim beside typed text, and readable on every plate of the glow. */
export const EXAMPLE = "#9C91AA";

/** For a field whose edge, or what stands around it, tells of the focus in place of the browser's outline. */
export const withoutOutline = { outlineStyle: "solid", outlineWidth: 0 } as const;

/**
 * A text field in the app's regular face unless its own style names another. `maxLength` counts as servers
 * do, and cuts no letter: a phone's own limit leaves half a family of emoji. Who meets it is told.
 */
export function TextInput(props: ComponentPropsWithRef<typeof PlainTextInput>) {
  const { style, maxLength = Infinity, onChangeText, ...rest } = props;
  // Of lines in a field of one line, a browser would glue the words, and a phone hide the breaks in a name.
  const inLines = (text: string) => (rest.multiline ? text : inOneLine(text));
  const value = inLines(rest.value ?? "");
  const hear = useLateLetters(value);
  function type(text: string) {
    // The finger has pressed keys since: whatever it presses next is meant.
    lastPress.current = null;
    const kept = typedWithin(maxLength, value, text);
    // A number that is too long shows.
    const told = rest.keyboardType !== "number-pad" && toldWhenFull(maxLength, value, text, kept);
    if (told) tellBriefly(told);
    onChangeText?.(kept);
  }
  const hasRoom = value.length < maxLength || signsIn(value) < maxLength;
  return (
    <PlainTextInput
      placeholderTextColor={EXAMPLE}
      // Keyboards begin a text with a capital, which nobody sees in a password.
      autoCapitalize={rest.secureTextEntry ? "none" : undefined}
      {...rest}
      value={rest.value && value}
      // In a full field the phone's limit keeps the cursor where it is.
      maxLength={hasRoom ? undefined : value.length}
      onChangeText={(typed) => type(inLines(hear(typed)))}
      style={[regular, style]}
    />
  );
}

/** What is copied often ends in a line break, which nobody would see in a name or a password. */
const inOneLine = (text: string) =>
  text.replace(/[\r\n]+/g, (breaks, at) =>
    at === 0 || at + breaks.length === text.length ? "" : " ",
  );

/** What a ref to a text field holds. */
export type TextInput = PlainTextInput;
