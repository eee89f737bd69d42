import { View, type ViewProps } from "react-native";
import { useAnnounced } from "./use-announced";

interface NewsViewProps extends Omit<ViewProps, "role"> {
  /** All that it says, if a screen reader is to speak it as it shows; else "". */
  news: string;
}

/** Like a `NewsText`, where the news stands in more than one line. */
export function NewsView({ news, ...view }: NewsViewProps) {
  useAnnounced(news);
  return <View {...view} role={news ? "status" : undefined} />;
}
