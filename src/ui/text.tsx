import { Children, type ComponentPropsWithRef, type ReactNode } from "react";
import { Text as PlainText, TextInput as PlainTextInput } from "react-native";
import { breakable } from "../words/breakable";
import { typeface } from "./look/typefaces";

const regular = typeface("regular");

/**
 * More letters than any screen has room for on a line. Nobody sees what stands beyond, yet 100,000 letters
 * keep a page busy for half a minute.
 */
const LINE = 500;

/** Text in the app's regular face unless its own style names another, also inside other text. */
export function Text({ style, children, ...props }: ComponentPropsWithRef<typeof PlainText>) {
  const letters = (props.numberOfLines || Infinity) * LINE;
  // What can be copied stays as it is, to the sign.
  const shown = (part: ReactNode) =>
    typeof part === "string" && !props.selectable ? breakable(part.slice(0, letters)) : part;
  return (
    <PlainText {...props} style={[regular, style]}>
      {Array.isArray(children) ? Children.map(children, shown) : shown(children)}
    </PlainText>
  );
}

/** Of the example in an empty field: dim beside typed text, and readable on every plate of the glow. */
export const EXAMPLE = "#9C91AA";

/** A text field in the app's regular face unless its own style names another. */
export function TextInput({ style, ...props }: ComponentPropsWithRef<typeof PlainTextInput>) {
  const { multiline, value, onChangeText } = props;
  // Of lines in a field of one line, a browser would glue the words, and a phone hide the breaks in a name.
  const line = !multiline && {
    value: value && inOneLine(value),
    onChangeText: onChangeText && ((text: string) => onChangeText(inOneLine(text))),
  };
  return (
    <PlainTextInput placeholderTextColor={EXAMPLE} {...props} {...line} style={[regular, style]} />
  );
}

const inOneLine = (text: string) => text.replace(/\r?\n|\r/g, " ");

/** What a ref to a text field holds. */
export type TextInput = PlainTextInput;
