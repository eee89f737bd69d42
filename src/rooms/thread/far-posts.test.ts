import { farPosts } from "./far-posts";

const posts = Array.from({ length: 100 }, (_, at) => ({ id: `${at}` }));
// With the gap, each takes 100 points.
const heights = new Map(posts.map(({ id }) => [id, 84]));
const near = (toEnd: number, known = heights) => {
  const far = farPosts(posts, known, { height: 500, toEnd });
  const ids = posts.map(({ id }) => id).filter((id) => !far.has(id));
  return [ids[0], ids.at(-1), ids.length];
};

test("what lies more than three screens from what shows is far", () => {
  expect(near(0)).toEqual(["79", "99", 21]);
  expect(near(5000)).toEqual(["29", "64", 36]);
  expect(near(9500)).toEqual(["0", "19", 20]);
});

test("a post that was never drawn isn't far, for nobody knows its height", () => {
  const known = new Map([...heights].slice(10));
  expect(near(0, known)).toEqual(["0", "99", 31]);
});
