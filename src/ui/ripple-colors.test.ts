import { rippleColors } from "./ripple-colors";

test("the cells fade from coral to lavender", () => {
  expect(rippleColors("#FFB7B2", 9)).toEqual([
    "#ffb7b2",
    "#fdbeba",
    "#fbc5c3",
    "#f9cbcb",
    "#f7d2d3",
    "#f5d9db",
    "#f3e0e4",
    "#f1e6ec",
    "#efedf4",
  ]);
});

test("a primary colour in another notation is kept as it is", () => {
  expect(rippleColors("coral", 2)).toEqual(["coral", "coral"]);
});
