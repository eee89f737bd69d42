import { handleOf, initialsOf, nameOf } from "./person-name";

test.each([
  [" Diya  Menon ", "diya_m", "Diya  Menon", "DM", "@diya_m"],
  ["Anita de Souza", "", "Anita de Souza", "AD", ""],
  ["", " nila_by ", "nila_by", "NI", "@nila_by"],
  [" ", "", "Someone", "SO", ""],
  ["🌻 Zoë", "z", "🌻 Zoë", "🌻Z", "@z"],
  ["🌻", "z", "🌻", "🌻", "@z"],
  ["क्षितिज", "k", "क्षितिज", "क्षिति", "@k"],
])("%j, @%j is called %j, %j for short", (display_name, username, name, initials, handle) => {
  const person = { display_name, username };
  expect([nameOf(person), initialsOf(nameOf(person)), handleOf(person)]).toEqual([
    name,
    initials,
    handle,
  ]);
});
