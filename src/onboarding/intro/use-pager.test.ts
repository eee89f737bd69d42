import { act, renderHook } from "@testing-library/react-native";
import {
  I18nManager,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from "react-native";
import { pass } from "../../ui/testing";
import { usePager } from "./use-pager";

const WIDTH = 100;

function open() {
  const { result } = renderHook(() => usePager(5, WIDTH, true));
  const scroll = (x: number) => {
    const sizes = { contentSize: { width: 5 * WIDTH }, layoutMeasurement: { width: WIDTH } };
    const event = { nativeEvent: { contentOffset: { x }, ...sizes } };
    const told = event as NativeSyntheticEvent<NativeScrollEvent>;
    act(() => result.current.pagerProps.onScroll(told));
    return result.current.page;
  };
  return {
    scroll,
    press: (page: number) => act(() => result.current.goTo(page)),
    touch: () => act(() => result.current.pagerProps.onTouchStart()),
    page: () => result.current.page,
    pagerProps: result.current.pagerProps,
  };
}

test("the page turns as soon as the finger has brought in half of the next, and back again", () => {
  const { scroll } = open();
  expect([20, 49, 51, 90, 49, 0].map(scroll)).toEqual([0, 0, 1, 1, 0, 0]);
  // Pulled beyond either end.
  expect([-60, 380, 460].map(scroll)).toEqual([0, 4, 4]);
});

test("a press shows its page at once, and none of those on the way", () => {
  const { scroll, press, page } = open();
  press(4);
  expect(page()).toBe(4);
  expect([2, 90, 210, 350, 400, 400].map(scroll)).toEqual([4, 4, 4, 4, 4, 4]);
  expect([380, 340, 300].map(scroll)).toEqual([4, 3, 3]);
});

test("a finger that stops the way there decides", () => {
  const { scroll, press, touch } = open();
  press(4);
  scroll(120);
  touch();
  expect([160, 200].map(scroll)).toEqual([2, 2]);
});

test("a press on the current page doesn't hold it", () => {
  const { scroll, press } = open();
  press(0);
  expect([5, 60, 100].map(scroll)).toEqual([0, 1, 1]);
});

test("where lines begin at the right the first page stands there, and offsets count from the left", async () => {
  const direction = jest.replaceProperty(I18nManager, "isRTL", true);
  const { scroll, press, pagerProps } = open();
  const scrollTo = jest.fn();
  pagerProps.ref.current = { scrollTo } as unknown as ScrollView;

  pagerProps.onContentSizeChange();
  await pass(16);
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 400, animated: false });
  expect([400, 330, 300, 0].map(scroll)).toEqual([0, 1, 1, 4]);
  press(1);
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 300, animated: true });
  direction.restore();
});
