import { StyleSheet } from "react-native";
import { openOnWeb } from "../../../services/open-on-web";
import { Text } from "../../../ui/text";
import { isWebUrl } from "./web-url";

/** Opens an address that somebody posted; one that is no web address does nothing. */
export function openPosted(url: string): void {
  const address = url.trim();
  if (isWebUrl(address)) void openOnWeb(address);
}

/** A posted address, to press where it stands in a text. */
export const WebLink = ({ url }: { url: string }) => (
  <Text role="link" onPress={() => openPosted(url)} style={styles.link}>
    {url}
  </Text>
);

const styles = StyleSheet.create({ link: { textDecorationLine: "underline" } });
