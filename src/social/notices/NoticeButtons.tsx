import type { ReactNode } from "react";
import { View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook } from "../../ui/glow/glow-look";
import { RowButton } from "../../ui/glow/RowButton";
import { icons } from "../../ui/icons";
import { Text } from "../../ui/text";
import { type NoticeItem, shareOf } from "./notice-item";
import { noticeAction } from "./notice-words";
import type { NoticeState } from "./use-notice-actions";

export interface NoticeButtonsProps {
  item: NoticeItem;
  state?: NoticeState;
  onOpen: (item: NoticeItem) => Promise<boolean>;
  onLater: (item: NoticeItem) => Promise<boolean>;
  onKeep: (item: NoticeItem) => void;
}

export function NoticeButtons({ item, state, onOpen, onLater, onKeep }: NoticeButtonsProps) {
  const { sort, name, label } = item;
  const isAnswer = sort === "invite" || sort === "request";
  const isBusy = isAnswer && state === "busy";
  const isKept = state === "kept";
  return (
    <View style={glowLook.wrap}>
      <RowButton
        row={item}
        done={sort === "invite" ? "Joined" : undefined}
        pressScale={0.95}
        tone={sort === "live" || sort === "note" ? "quiet" : "bright"}
        label={noticeAction(item)}
        aria-label={label}
        icon={ICONS[sort]}
        iconAfter={isAnswer && icons.arrow}
        disabled={isBusy}
        onPress={() => onOpen(item)}
      />
      {isAnswer && (
        <RowButton
          row={item}
          pressScale={0.95}
          label="Later"
          // A friend's request waits on.
          done={sort === "invite" ? "Declined" : undefined}
          aria-label={`Later. ${name}`}
          disabled={isBusy}
          onPress={() => onLater(item)}
        />
      )}
      {shareOf(item) !== "" && (
        <GlowButton
          pressScale={0.95}
          label={isKept ? "Saved" : state ? "Saving…" : "Keep"}
          aria-label={`${isKept ? "Saved" : "Keep"}. ${label}`}
          disabled={state !== undefined}
          onPress={() => onKeep(item)}
        />
      )}
    </View>
  );
}

const ICONS: Partial<Record<NoticeItem["sort"], ReactNode>> = {
  live: icons.headphones,
  note: <Text aria-hidden>📌</Text>,
};
