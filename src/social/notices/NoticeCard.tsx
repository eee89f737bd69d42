import { memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { Session } from "../../services/http/session";
import { CalmButton } from "../../ui/CalmButton";
import { Dot } from "../../ui/Dot";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeUiFace } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { useNow } from "../../ui/use-now";
import { isolated } from "../../words/isolated";
import { NoticeButtons, type NoticeButtonsProps } from "./NoticeButtons";
import { NoticePortrait } from "./NoticePortrait";
import { noticeAge } from "./notice-age";
import type { NoticeItem } from "./notice-item";
import { noticeHeading, noticeTitle } from "./notice-words";
import { useLastLine } from "./use-last-line";

interface NoticeCardProps extends NoticeButtonsProps, Session {}

/** One entry of the notices, and what can be done about it. */
export const NoticeCard = memo(function NoticeCard(props: NoticeCardProps) {
  const { apiBaseUrl, deviceKey, ...buttons } = props;
  const item = useLastLine({ apiBaseUrl, deviceKey }, props.item);
  const news = <News item={item} />;
  return (
    <View style={glowLook.card}>
      {item.sort === "request" || item.sort === "accept" ? (
        <NewsButton item={item} onPress={() => buttons.onOpen(item)}>
          {news}
        </NewsButton>
      ) : (
        news
      )}
      <NoticeButtons {...buttons} item={item} />
    </View>
  );
});

interface NewsButtonProps {
  item: NoticeItem;
  onPress: () => void;
  children: ReactNode;
}

const NewsButton = ({ item, ...button }: NewsButtonProps) => (
  <CalmButton
    {...button}
    pressScale={0.98}
    aria-label={`Open. ${item.label}`}
    aria-valuetext={noticeAge(item.at, useNow())}
  />
);

function News({ item }: { item: NoticeItem }) {
  const [before, name, after] = noticeTitle(item);
  const standsOut = item.sort === "invite" || item.sort === "request" || item.sort === "live";
  return (
    <View style={styles.news}>
      <NoticePortrait item={item} />
      <View style={styles.words}>
        <View style={styles.top}>
          <View style={styles.heading}>
            {item.sort === "live" && <Dot />}
            <Text style={[styles.small, standsOut && styles.accent]}>{noticeHeading(item)}</Text>
          </View>
          <Age at={item.at} />
        </View>
        <Text numberOfLines={3} style={glowText.line}>
          {before}
          <Text style={homeUiFace()}>{isolated(name)}</Text>
          {after}
        </Text>
        {item.detail !== "" && (
          <Text numberOfLines={2} style={styles.detail}>
            {item.detail}
          </Text>
        )}
      </View>
    </View>
  );
}

const Age = ({ at }: { at: string }) => <Text style={styles.small}>{noticeAge(at, useNow())}</Text>;

const styles = StyleSheet.create({
  news: { flexDirection: "row", gap: 12 },
  // Each line no wider than its words, so that those from right to left begin beside the face too.
  words: { flex: 1, minWidth: 0, alignItems: "flex-start", gap: 4 },
  top: {
    ...glowLook.wrap,
    alignSelf: "stretch",
    justifyContent: "space-between",
  },
  heading: { ...glowLook.row, gap: 6 },
  small: { ...glowText.caption, ...glowText.capitals },
  accent: { color: homeOnGlow.coral },
  // The last letter leans over the end of its line, where it would be cut.
  detail: { ...glowText.lede, ...italicFace(), paddingEnd: 4 },
});
