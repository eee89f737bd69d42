import type { ImageStyle, StyleProp } from "react-native";
import { View } from "react-native";
import { RequestImage } from "../platform/drawing/request-image";
import { serverAddress } from "../services/http/api-servers";
import type { Session } from "../services/http/session";
import { useMissing } from "../ui/use-missing";
import { analysisThumbPath } from "./analyses-client";
import { sharedCoverUrl } from "./shared-cover-url";

interface AnalysisThumbProps {
  session: Session;
  /** The analysis. */
  id: string;
  /** How far it is: its picture is asked for anew with every step. */
  stamp: string;
  /** Of the post, whose own picture comes first. */
  pageUrl: string;
  /** Says what it shows, where nothing else does. */
  label?: string;
  style: StyleProp<ImageStyle>;
}

/** The picture of an analysis: the post's own, else the server's; nothing where there is none. */
export function AnalysisThumb({ session, id, stamp, pageUrl, label, style }: AnalysisThumbProps) {
  const sources = thumbSources(session, id, stamp, pageUrl);
  const { isMissing, miss } = useMissing();
  const source = sources.find(({ uri }) => !isMissing(uri));
  if (!source) return null;
  return (
    <View accessible={Boolean(label)} role={label ? "img" : undefined} aria-label={label}>
      <RequestImage {...source} key={source.uri} style={style} onError={() => miss(source.uri)} />
    </View>
  );
}

function thumbSources(session: Session, id: string, stamp: string, pageUrl: string) {
  const { apiBaseUrl, deviceKey } = session;
  const cover = sharedCoverUrl(pageUrl);
  const path = analysisThumbPath(id);
  const thumb = {
    uri: `${serverAddress(apiBaseUrl)}${path}?v=${encodeURIComponent(stamp || "1")}`,
    headers: { Authorization: `Bearer ${deviceKey}` },
  };
  return [
    ...(cover ? [{ uri: cover }] : []),
    ...(apiBaseUrl && deviceKey && id && path ? [thumb] : []),
  ];
}
