import { render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  useSafeAreaInsets,
} from "react-native-safe-area-context";
import { Modal } from "./dialog";

function Insets() {
  const { top, bottom } = useSafeAreaInsets();
  return <Text>{`${top} above, ${bottom} below`}</Text>;
}

test("a dialog keeps clear of the phone's bars, also where the app lies between them", () => {
  Object.assign(initialWindowMetrics?.insets ?? {}, { top: 24, bottom: 48 });
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <Insets />
      <Modal>
        <Insets />
      </Modal>
    </SafeAreaInsetsContext>,
  );
  expect(screen.getAllByText(/below/).map(({ props }) => props.children)).toEqual([
    "0 above, 0 below",
    "24 above, 48 below",
  ]);
});
