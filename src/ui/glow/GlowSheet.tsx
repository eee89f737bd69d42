import type { ReactNode } from "react";
import {
  type ModalProps,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight, lowerKeyboard } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { Modal } from "../dialog";
import { KeyboardScrollView } from "../keyboard/KeyboardScrollView";
import { KeyboardSheet } from "../keyboard/KeyboardSheet";
import { DsThemeProvider } from "../look/theme";
import { OnePage } from "../OnePage";
import { Pressable } from "../pressable";
import { Rows } from "../Rows";
import { Text } from "../text";
import { useAnnounced, useArrivalAnnounced } from "../use-announced";
import { useBeginning } from "../use-beginning";
import { usePageHeight } from "../use-page-height";
import { useSideBar } from "../use-side-bar";
import { glowLook, glowText } from "./glow-look";
import { LETTER, longestWord } from "./title-letters";

interface GlowSheetProps {
  visible: boolean;
  title: string;
  /** What stands beside the title. */
  aside?: ReactNode;
  /** Below the title: what the sheet is for, or about. */
  hint?: string;
  /** What failed last. It stays in sight, however long the rest is. */
  error?: string;
  /** Asked for by the phone's back and by a touch beside the card. */
  onClose: () => void;
  /** Something runs: until that has ended, nobody closes it. */
  isBusy?: boolean;
  animationType?: ModalProps["animationType"];
  /** What is typed in below the rest, and stays in sight. */
  field?: ReactNode;
  /**
   * The buttons. They stay in sight however long the rest is, but for a low phone's keyboard: above that they scroll
   * with the rest. No field may go with them, as elsewhere it is another one, and its keyboard goes.
   */
  footer?: ReactNode;
  /** Of what lies between them, and scrolls. */
  bodyStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A card at the foot of the screen, over the dimmed page, and above the keyboard. */
export function GlowSheet({
  visible,
  animationType = "fade",
  isBusy = false,
  ...props
}: GlowSheetProps) {
  const close = () => {
    if (!isBusy) props.onClose();
  };
  return (
    <Modal visible={visible} transparent animationType={animationType} onRequestClose={close}>
      {/* The card is dark by day too, and so is all that is drawn on it. */}
      <DsThemeProvider appearance="dark">
        {/* What it asks next is another question, also where its buttons have the same words. */}
        <OnePage page={props.title}>
          <Sheet {...props} onClose={close} />
        </OnePage>
      </DsThemeProvider>
    </Modal>
  );
}

function Sheet(props: Omit<GlowSheetProps, "visible" | "animationType" | "isBusy">) {
  const { title, aside, hint, error, onClose, field, footer, bodyStyle, children } = props;
  const { top, bottom } = useSafeAreaInsets();
  const side = useSideBar();
  const height = usePageHeight();
  const { fontScale } = useWindowDimensions();
  // Once, though its line moves when the keyboard comes.
  useAnnounced(error);
  // What it asks next.
  useArrivalAnnounced(title);
  const keyboard = useStore(keyboardHeight);
  const isTyping = keyboard > 0;
  const room = isTyping ? height - keyboard : height;
  // Who types looks for a way to see more, and not to lose the sheet.
  const leave = () => (isTyping ? lowerKeyboard() : onClose());
  const areButtonsFixed = !isTyping || room >= BUTTONS_ROOM;
  const failure = error ? (
    <Text
      role="alert"
      numberOfLines={areButtonsFixed ? MOST_ERROR_LINES : LOW_ERROR_LINES}
      style={styles.error}
    >
      {error}
    </Text>
  ) : null;
  // What stands beside it goes below where the title would break within a word.
  const name = useBeginning(longestWord(title) * LETTER * glowText.title.fontSize);
  // Above the keyboard there is little room: there it scrolls with the rest, and the field has it.
  const head = (
    <>
      <View style={glowLook.wrap}>
        <Text role="heading" numberOfLines={2} style={[glowText.title, name]}>
          {title}
        </Text>
        {aside}
      </View>
      {hint && (!isTyping || room >= HINT_ROOM) ? <Text style={glowText.lede}>{hint}</Text> : null}
      {!isTyping && failure}
    </>
  );
  const buttons = footer && <View style={styles.footer}>{footer}</View>;
  return (
    <KeyboardSheet
      style={[
        styles.scrim,
        {
          paddingTop: top + EDGE,
          paddingHorizontal: side + EDGE,
          paddingBottom: (isTyping ? 0 : bottom) + EDGE,
        },
      ]}
    >
      {/* A double tap beside the keyboard lowers that alone. */}
      <Pressable
        key={isTyping ? "lowers" : "closes"}
        aria-hidden
        // For fingers alone: on Android keys reach whatever is accessible.
        accessible={false}
        tabIndex={-1}
        onPress={leave}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.card}>
        {!isTyping && head}
        {/* Its height is bound, and not the card's: so what fails grows the head, and pushes no row from under the finger. */}
        <View style={[styles.rest, { maxHeight: height * 0.6 * Math.max(1, fontScale) }]}>
          <KeyboardScrollView
            style={[styles.body, bodyStyle]}
            contentContainerStyle={styles.content}
          >
            {isTyping && head}
            <Rows style={styles.content}>{children}</Rows>
            {!areButtonsFixed && buttons}
          </KeyboardScrollView>
          {isTyping && failure}
          {field}
          {areButtonsFixed && buttons}
        </View>
      </View>
    </KeyboardSheet>
  );
}

const EDGE = 16;
/** Above the keyboard: with less, what the sheet is for would push its field out of sight. */
const HINT_ROOM = 440;
/** With less, the buttons would take it all: they scroll too, and the field has it. */
const BUTTONS_ROOM = 330;
/** A server's whole log would push the buttons out of sight. */
const MOST_ERROR_LINES = 4;
/** Where the buttons scroll too. */
const LOW_ERROR_LINES = 2;

const styles = StyleSheet.create({
  scrim: {
    flex: 1,
    justifyContent: "flex-end",
    backgroundColor: "rgba(28, 22, 38, 0.6)",
  },
  card: { ...glowLook.card, flexShrink: 1 },
  // The app's coral, light enough to be read on the card.
  error: { ...glowText.line, color: "#FF7088" },
  rest: { flexShrink: 1, gap: glowLook.card.gap },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 12 },
  footer: { gap: 10 },
});
