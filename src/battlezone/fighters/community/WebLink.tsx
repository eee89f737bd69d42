import { use } from "react";
import { StyleSheet } from "react-native";
import { useOwnPress } from "../../../platform/own-press";
import { openOnWeb } from "../../../services/open-on-web";
import { ShownPage } from "../../../ui/OnePage";
import { Text } from "../../../ui/text";
import { isWebUrl } from "./web-url";

/** Opens an address that somebody posted; one that is no web address does nothing. */
export function openPosted(url: string): void {
  const address = url.trim();
  if (isWebUrl(address)) void openOnWeb(address);
}

/** A posted address, to press where it stands in a text. */
export function WebLink({ url }: { url: string }) {
  const press = useOwnPress({ onPress: () => openPosted(url) }, use(ShownPage));
  return (
    <Text role="link" {...press} style={styles.link}>
      {url}
    </Text>
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: "underline" } });
