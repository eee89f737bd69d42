/*
 * Checks what each role string grants, from being in a room at all to the actions offered on
 * another member.
 */
import { hasJoined, mayManageRoom, memberActions, ownsRoom } from "./room-roles";

// Roles are compared exactly: "Owner" isn't blank and so counts as joined, yet it neither owns nor
// manages the room.
test.each([
  ["owner", true, true, true],
  ["admin", true, false, true],
  ["member", true, false, false],
  ["Owner", true, false, false],
  ["  ", false, false, false],
  ["", false, false, false],
])("role %j: joined %s, owner %s, may manage %s", (role, joined, owner, manages) => {
  expect([hasJoined(role), ownsRoom(role), mayManageRoom(role)]).toEqual([joined, owner, manages]);
});

test.each([null, undefined])("a room that comes with the role %s is not joined", (role) => {
  expect(hasJoined(role)).toBe(false);
});

// Order counts, as the actions come in the order of the buttons.
test.each([
  ["owner", "member", ["make-admin", "make-owner", "remove"]],
  ["owner", "admin", ["make-member", "make-owner", "remove"]],
  ["owner", "owner", []],
  ["admin", "member", ["remove"]],
  ["admin", "admin", ["remove"]],
  ["admin", "owner", []],
  ["member", "member", []],
])("%s over %s may %j", (role, memberRole, actions) => {
  expect(memberActions(role, memberRole)).toEqual(actions);
});
