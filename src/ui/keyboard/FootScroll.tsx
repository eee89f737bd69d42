import { type ReactNode, useState } from "react";
import { type ScrollView, StyleSheet } from "react-native";
import { onceDrawn } from "../../platform/scrolling/once-drawn";
import { watchScrollView } from "../../platform/scrolling/watch-scroll-view";
import { KeyboardScrollView } from "./KeyboardScrollView";

function keepFoot() {
  let view: ScrollView | null = null;
  const onContentHeight = () => onceDrawn(() => view?.scrollToEnd({ animated: false }));
  return {
    ref(shown: ScrollView | null) {
      view = shown;
      return shown ? watchScrollView(shown, { onDrag() {}, onContentHeight }) : undefined;
    },
    onContentSizeChange: onContentHeight,
    onLayout: onContentHeight,
  };
}

/**
 * What stands below a page, and scrolls where the keyboard leaves too little room for it. Its foot stays in sight, like
 * the field that is typed in: whatever comes above that moves nothing.
 */
export function FootScroll({ gap, children }: { gap: number; children: ReactNode }) {
  const [scroll] = useState(keepFoot);
  return (
    <KeyboardScrollView {...scroll} style={styles.scroll} contentContainerStyle={{ gap }}>
      {children}
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({ scroll: { flexGrow: 0, flexShrink: 1 } });
