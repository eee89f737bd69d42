import { useImperativeHandle, useRef } from "react";
import { StyleSheet } from "react-native";
import { WebView as PhoneWebView } from "react-native-webview";
import type { WebViewProps } from "./web-view.types";

/** A page that the app wrote itself. It fills its parent, and shows what lies behind it. */
export function WebView({
  html,
  baseUrl,
  readsFiles = false,
  talks = false,
  onLoad,
  onMessage,
  onError,
  ref,
}: WebViewProps) {
  const view = useRef<PhoneWebView>(null);
  useImperativeHandle(ref, () => ({ run: (script) => view.current?.injectJavaScript(script) }), []);

  return (
    <PhoneWebView
      ref={view}
      source={{ html, baseUrl }}
      originWhitelist={["*"]}
      allowFileAccess={readsFiles}
      // Android also wants RECORD_AUDIO and MODIFY_AUDIO_SETTINGS in the host app's manifest.
      mediaCapturePermissionGrantType={talks ? "grant" : "prompt"}
      mixedContentMode={talks ? "always" : "never"}
      onLoad={onLoad}
      onMessage={onMessage && ((event) => onMessage(event.nativeEvent.data))}
      onError={onError}
      onRenderProcessGone={onError}
      style={styles.page}
      scrollEnabled={false}
      bounces={false}
      overScrollMode="never"
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      setSupportMultipleWindows={false}
    />
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: "transparent" } });
