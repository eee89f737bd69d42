import { writerIconXml } from "./writer-icon-xml";

const count = (text: string, part: string) => text.split(part).length - 1;

test.each([
  ["grammar", 4],
  ["search", 2],
  ["curatorix", 4],
])("each of the strokes of %s has the colour", (name, strokes) => {
  const xml = writerIconXml(name, "rgba(1, 2, 3, 0.5)");
  expect(count(xml, "<path")).toBe(strokes);
  expect(count(xml, 'stroke="rgba(1, 2, 3, 0.5)"')).toBe(strokes);
});

test.each(["", "Grammar", "constructor"])("the name %j draws a plus", (name) => {
  expect(writerIconXml(name, "red")).toBe(writerIconXml("plus", "red"));
});
