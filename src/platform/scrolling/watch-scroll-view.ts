import type { ScrollView } from "react-native";
import type { ScrollWatch } from "./watch-scroll-view.types";

/** The phone's scroll view tells of all this by its properties. */
export const watchScrollView = (_view: ScrollView, _watch: ScrollWatch) => () => {};
