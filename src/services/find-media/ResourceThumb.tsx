import { type ReactElement, useEffect, useEffectEvent } from "react";
import { type ColorValue, type ImageStyle, type StyleProp, StyleSheet, View } from "react-native";
import { RequestImage } from "../../platform/drawing/request-image";
import { homeUiFace } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useMissing } from "../../ui/use-missing";
import { useFindMedia } from "./FindMediaProvider";
import { pictureSources } from "./picture-sources";

interface ResourceThumbProps {
  /** The find whose picture the server may have. */
  findId?: string;
  /** The picture's own address on the web. */
  remoteUrl?: string;
  /** Where else on the server a picture may be; begins with "/". */
  proxyPath?: string;
  /** Of the picture, and of what stands in its place. */
  style?: StyleProp<ImageStyle>;
  /** In place of a picture that there isn't. */
  fallback?: ReactElement;
  /** A letter in place of the picture. */
  mark?: string;
  markColor?: ColorValue;
  /** Draws nothing without a picture. */
  omitEmpty?: boolean;
  onEmpty?: () => void;
  onLoad?: () => void;
}

/** The picture of something saved, from the first place that has one. */
export function ResourceThumb(props: ResourceThumbProps) {
  const { findId = "", remoteUrl = "", proxyPath = "", style, onEmpty, onLoad } = props;
  const session = useFindMedia();
  const sources = pictureSources({ ...session, findId, remoteUrl, proxyPath });
  const { isMissing, miss } = useMissing();
  const source = sources.find(({ uri }) => !isMissing(uri));
  const isEmpty = !source;

  const tellEmpty = useEffectEvent(() => onEmpty?.());
  useEffect(() => {
    if (isEmpty) tellEmpty();
  }, [isEmpty]);

  if (!source) return <Empty {...props} />;
  return (
    <RequestImage
      {...source}
      key={source.uri}
      style={style}
      onLoad={onLoad}
      onError={() => miss(source.uri)}
    />
  );
}

function Empty({ style, fallback, mark, markColor, omitEmpty }: ResourceThumbProps) {
  if (omitEmpty) return null;
  if (fallback) return fallback;
  return (
    <View style={[styles.empty, style]}>
      {mark ? (
        <Text style={[styles.mark, markColor ? { color: markColor } : null]}>{mark}</Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: "center", justifyContent: "center" },
  mark: { ...homeUiFace("600"), fontSize: 18, lineHeight: 22 },
});
