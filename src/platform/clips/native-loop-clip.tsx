import { CachesDirectoryPath } from "@dr.pogodin/react-native-fs";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { WebView } from "../web-view";
import { materializeClip } from "./materialize-clip";
import type { LoopClipProps } from "./native-loop-clip.types";

const FOLDER = `${CachesDirectoryPath}/feature-intro`;
const FILE = "writer-activity.mp4";

const PAGE = `<!doctype html>
<html>
<head>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>
html, body { height: 100%; margin: 0; overflow: hidden; background: transparent }
video { display: block; width: 100%; height: 100%; object-fit: cover; background: transparent }
</style>
</head>
<body>
<video id="v" src="${FILE}" autoplay muted loop playsinline webkit-playsinline></video>
<script>
var v = document.getElementById("v");
v.muted = true;
v.play().catch(function () {});
</script>
</body>
</html>`;

/** A packaged clip that plays silently over and over. Nothing shows until it can play. */
export function NativeLoopClip({ uri, moduleId }: LoopClipProps) {
  const [isInPlace, setInPlace] = useState(false);
  const [isLoaded, setLoaded] = useState(false);

  useEffect(() => {
    let isWanted = true;
    materializeClip(uri, moduleId, `${FOLDER}/${FILE}`).then(
      () => {
        if (isWanted) setInPlace(true);
      },
      () => {},
    );
    return () => {
      isWanted = false;
      setInPlace(false);
      setLoaded(false);
    };
  }, [uri, moduleId]);

  if (!isInPlace) return null;
  return (
    <View style={[styles.layer, { opacity: isLoaded ? 1 : 0 }]}>
      <WebView
        html={PAGE}
        baseUrl={`file://${FOLDER}/`}
        readsFiles
        onLoad={() => setLoaded(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
});
