import { useEffect, useEffectEvent, useState } from "react";
import { Image } from "react-native";

export interface ThumbProps {
  size: { width: number; height: number };
  /** There is a picture, and it can be drawn. */
  onReady: () => void;
  onMissing: () => void;
}

/** A picture that is less wide is an icon, and would be a blur in the whole frame. */
const LEAST_WIDTH = 96;
const ICON = 48;

/** A picture from the web. It is measured before it is drawn. */
export function RemoteThumb({ uri, size, onReady, onMissing }: ThumbProps & { uri: string }) {
  const [measured, setMeasured] = useState({ uri: "", width: 0 });

  const settle = useEffectEvent((width: number | null) => {
    if (width === null) return onMissing();
    setMeasured({ uri, width });
    onReady();
  });
  useEffect(() => {
    let isOpen = true;
    const answer = (width: number | null) => isOpen && settle(width);
    Image.getSize(uri).then(
      ({ width }) => answer(width),
      () => answer(null),
    );
    return () => {
      isOpen = false;
    };
  }, [uri]);

  if (measured.uri !== uri) return null;
  const isIcon = measured.width > 0 && measured.width < LEAST_WIDTH;
  const side = Math.min(ICON, size.width, size.height);
  return (
    <Image
      source={{ uri }}
      resizeMode={isIcon ? "contain" : "cover"}
      style={isIcon ? { width: side, height: side } : size}
      onError={onMissing}
    />
  );
}
