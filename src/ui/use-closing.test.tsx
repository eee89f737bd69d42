import { act, renderHook } from "@testing-library/react-native";
import { PageLayer } from "./PageLayer";
import { useClosing } from "./use-closing";

test("a page that is over closes once, and not while another covers it", () => {
  let isCovered = true;
  const leave = jest.fn();
  const { result, rerender } = renderHook(() => useClosing(leave), {
    wrapper: ({ children }) => <PageLayer isCovered={isCovered}>{children}</PageLayer>,
  });
  act(() => result.current());
  expect(leave).not.toHaveBeenCalled();
  isCovered = false;
  rerender({});
  act(() => result.current());
  expect(leave).toHaveBeenCalledTimes(1);
});
