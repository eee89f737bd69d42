import { useEffect, useEffectEvent, useState } from "react";
import { Image, View } from "react-native";
import type { RequestImageProps } from "./request-image.types";

/**
 * Browsers refuse to send headers with a picture: one that needs the user's key is fetched first. The
 * local server stands in for every other site, and has a picture of its own for what lies there.
 */
export function RequestImage({ uri, headers, ...props }: RequestImageProps) {
  const key = headers?.Authorization;
  const source = useFetchedPicture(uri, key, props.onError);
  if (!source) return <View style={props.style} />;
  return <Image {...props} source={{ uri: source }} resizeMode="cover" />;
}

function useFetchedPicture(uri: string, key: string | undefined, onError: () => void) {
  const [fetched, setFetched] = useState({ uri: "", address: "" });
  const isHere = new URL(uri, window.location.href).host === window.location.host;
  const fail = useEffectEvent(onError);
  useEffect(() => {
    if (!isHere) fail();
    if (!isHere || !key) return;
    const request = new AbortController();
    let address = "";
    fetchPicture(uri, key, request.signal).then(
      (picture) => {
        if (request.signal.aborted) return;
        address = URL.createObjectURL(picture);
        setFetched({ uri, address });
      },
      () => request.signal.aborted || fail(),
    );
    return () => {
      request.abort();
      // The browser may have only just begun to read it, and would complain.
      setTimeout(() => URL.revokeObjectURL(address), 10_000);
    };
  }, [uri, key, isHere]);
  if (!isHere) return "";
  if (!key) return uri;
  return fetched.uri === uri ? fetched.address : "";
}

async function fetchPicture(uri: string, key: string, signal: AbortSignal): Promise<Blob> {
  const reply = await fetch(uri, { headers: { Authorization: key }, signal });
  if (!reply.ok) throw new Error(`No picture (${reply.status})`);
  return reply.blob();
}
