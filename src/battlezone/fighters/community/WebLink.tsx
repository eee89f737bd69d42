import { use } from "react";
import { StyleSheet } from "react-native";
import { useOwnPress } from "../../../platform/own-press";
import { openOnWeb } from "../../../services/open-on-web";
import { ShownPage } from "../../../ui/OnePage";
import { Text } from "../../../ui/text";
import { firstWebAddress } from "../../../words/web-address";

/** Opens an address that somebody posted, also one with words around it; without one it does nothing. */
export const openPosted = (url: string): void => void openOnWeb(firstWebAddress(url));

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
