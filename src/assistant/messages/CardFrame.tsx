import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { openOnWeb } from "../../services/open-on-web";
import { CalmButton } from "../../ui/CalmButton";
import { isWebAddress } from "../../words/web-address";
import type { ReplyCard } from "../types";

export interface CardProps {
  card: ReplyCard;
  /** Opens what an in-app link leads to. */
  onOpenSource: (link: string) => void;
}

interface CardFrameProps extends CardProps {
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Around what is told of one thing. It can be pressed when it leads somewhere. */
export function CardFrame({ card, onOpenSource, style, children }: CardFrameProps) {
  const { title, when, url } = card;
  if (!url) return <View style={style}>{children}</View>;
  const isOnWeb = isWebAddress(url);
  return (
    <CalmButton
      role="link"
      aria-label={[title, when, isOnWeb && "Open link"].filter(Boolean).join(", ")}
      onPress={() => (isOnWeb ? void openOnWeb(url) : onOpenSource(url))}
      style={style}
    >
      {children}
    </CalmButton>
  );
}
