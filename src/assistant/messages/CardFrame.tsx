import { createContext, type ReactNode, use } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { openOnWeb } from "../../services/open-on-web";
import { CalmButton } from "../../ui/CalmButton";
import { isWebAddress } from "../../words/web-address";
import type { ReplyCard } from "../types";

/** Opens what an in-app link leads to. */
export const OpenSource = createContext<(link: string) => void>(() => {});

interface CardFrameProps {
  card: ReplyCard;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Around what is told of one thing. It can be pressed when it leads somewhere. */
export function CardFrame({ card, style, children }: CardFrameProps) {
  const openSource = use(OpenSource);
  const { title, when, url } = card;
  if (!url) return <View style={style}>{children}</View>;
  const isOnWeb = isWebAddress(url);
  return (
    <CalmButton
      role="link"
      aria-label={[title, when, isOnWeb && "Open link"].filter(Boolean).join(", ")}
      onPress={() => (isOnWeb ? void openOnWeb(url) : openSource(url))}
      style={style}
    >
      {children}
    </CalmButton>
  );
}
