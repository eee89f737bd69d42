/** React Native in the browser. */
import { StyleSheet } from "react-native-web";
import { turned } from "./direction";

export * from "react-native-web";
export { View } from "./direction";
export { Text, TextInput, useWindowDimensions } from "./letters";

const compile = StyleSheet.create;

/** Compiles a style when something first draws with it, and not those of every screen at the start. */
StyleSheet.create = (styles: object) => {
  const sheet = {};
  for (const [name, style] of Object.entries(styles)) {
    Object.defineProperty(sheet, name, {
      configurable: true,
      enumerable: true,
      get() {
        const value = compile({ [name]: turned(style) })[name];
        Object.defineProperty(sheet, name, { value });
        return value;
      },
    });
  }
  return sheet as never;
};
