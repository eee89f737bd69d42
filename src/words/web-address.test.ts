import { bareAddress, firstWebAddress, withWholeAddress, wordsAndLinks } from "./web-address";

// Addresses stand in « » here.
test.each([
  ["", ""],
  ["no address, http:// neither", "no address, http:// neither"],
  ["see (https://a.example/b?c=1).", "see («https://a.example/b?c=1»)."],
  ["HTTPS://A.example/x!", "«HTTPS://A.example/x»!"],
  [
    "<http://a.example/A_(b)>, “http://c.example”",
    "<«http://a.example/A_(b)»>, “«http://c.example»”",
  ],
  ["(http://a.example)(http://b.example)", "(«http://a.example»)(«http://b.example»)"],
  ["https://old.example/2020/https://a.example/", "«https://old.example/2020/https://a.example/»"],
  ["https://youtu.be/x… so good", "«https://youtu.be/x»… so good"],
  ["https://youtu.be/x🔥🔥", "«https://youtu.be/x»🔥🔥"],
  ["देखो https://youtu.be/x। अच्छा है", "देखो «https://youtu.be/x»। अच्छा है"],
  ["「https://youtu.be/x」、見て", "「«https://youtu.be/x»」、見て"],
  ["https://youtu.be/xを見て。", "«https://youtu.be/x»を見て。"],
  ["انظر https://youtu.be/x؟ نعم", "انظر «https://youtu.be/x»؟ نعم"],
  ["https://ja.example/wiki/東京タワー (東京)", "«https://ja.example/wiki/東京タワー» (東京)"],
  ["https://hi.example/क्षितिज_१", "«https://hi.example/क्षितिज_१»"],
  ["https://münchen.example/ığ", "«https://münchen.example/ığ»"],
  [
    "東日本 https://ja.example/wiki/JR東日本 \nK팝",
    "東日本 «https://ja.example/wiki/JR東日本» \nK팝",
  ],
  ["https://fr.example/wiki/L’Équipe", "«https://fr.example/wiki/L’Équipe»"],
  ["https://youtu.be/xを見て", "«https://youtu.be/x»を見て"],
  ["https://youtu.be/x見て 面白い", "«https://youtu.be/x»見て 面白い"],
])("%j reads %j", (text, parts) =>
  expect(
    wordsAndLinks(text)
      .map((run) => (run.href ? `«${run.href}»` : run.text))
      .join(""),
  ).toBe(parts),
);

test.each([
  ["HTTP://a.example;\nhttps://b.example", "HTTP://a.example"],
  ["ftp://a.example", ""],
])("the first web address in %j is %j", (text, address) => {
  expect(firstWebAddress(text)).toBe(address);
});

test.each([
  ["youtu.be/dQw4w9WgXcQ?t=4", "https://youtu.be/dQw4w9WgXcQ?t=4"],
  ["Www.kiru.example", "https://Www.kiru.example"],
  ["youtu.be/x so good", ""],
  ["Node.js", ""],
  ["Dr.Rao/Asha", ""],
  ["9.30/10", ""],
])("%j is the address %j", (text, address) => expect(bareAddress(text)).toBe(address));

test.each([
  ["youtu.be/x watch it", "https://youtu.be/x watch it"],
  ["देखो (www.kiru.example)", "देखो (https://www.kiru.example)"],
  ["youtu.be/x or https://a.example", "youtu.be/x or https://a.example"],
  ["asha@kiru.example/x, either/or", "asha@kiru.example/x, either/or"],
])("%j, typed as a link, reads %j", (typed, whole) => expect(withWholeAddress(typed)).toBe(whole));
