import { Text } from "../../../ui/text";

/** How much pulse the user holds. */
export const PulseCount = ({ balance }: { balance: number }) => <Text>{balance}</Text>;
