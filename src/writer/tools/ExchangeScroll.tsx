import { type ComponentRef, type ReactNode, type RefObject, useEffect, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { keyboardDownOnDrag, keyboardHeight } from "../../platform/keyboard";
import type { ScrollingPage } from "../../platform/keyboard.types";
import { useStore } from "../../platform/store";
import type { Text } from "../../ui/text";
import { ResultPlace } from "./ResultText";
import type { Exchange } from "./use-exchange";

interface ExchangeScrollProps {
  exchange: Exchange;
  children: ReactNode;
}

/**
 * A page that opens at its top, and then follows its exchange down as a chat does, but never past the
 * beginning of what came back.
 */
export function ExchangeScroll({ exchange, children }: ExchangeScrollProps) {
  const { sent, busy, results, error, note } = exchange;
  const isUnderWay = sent !== "" || note !== "";
  const isKeyboardUp = useStore(keyboardHeight) > 0;
  const view = useRef<ScrollingPage>(null);
  const result = useRef<ComponentRef<typeof Text>>(null);

  /** On the next frame, when what is new has been laid out. */
  function follow(): void {
    requestAnimationFrame(() => {
      const content = view.current?.getInnerViewRef?.();
      // What went wrong stands at the end.
      if (!result.current || !content || error || note) return toEnd(view);
      result.current.measureLayout(
        content as ComponentRef<typeof Text>,
        (_left, top) => view.current?.scrollTo({ y: top - MARGIN }),
        () => toEnd(view),
      );
    });
  }

  useEffect(() => {
    if (isKeyboardUp) requestAnimationFrame(() => toEnd(view));
  }, [isKeyboardUp]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each turn of the exchange is news.
  useEffect(() => {
    if (isUnderWay) follow();
  }, [sent, busy, results, error, note]);

  return (
    <ScrollView
      ref={view}
      keyboardShouldPersistTaps="handled"
      {...keyboardDownOnDrag}
      onContentSizeChange={() => isUnderWay && follow()}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <ResultPlace value={result}>{children}</ResultPlace>
    </ScrollView>
  );
}

const toEnd = (view: RefObject<ScrollView | null>) => view.current?.scrollToEnd({ animated: true });

/** Above what came back. */
const MARGIN = 12;

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, gap: 18, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
});
