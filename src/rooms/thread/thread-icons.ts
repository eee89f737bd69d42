/** What marks the buttons of a room: paths for `LineIcon`. */
export const threadIcons = {
  bookmark: "M7 4.5h10v15.5l-5-4-5 4z",
  send: "M12 19V5M6 11l6-6 6 6",
  smile:
    "M12 3.5a8.5 8.5 0 1 1 0 17 8.5 8.5 0 0 1 0-17zM9 10v.01M15 10v.01M8.5 14.2a4.2 4.2 0 0 0 7 0",
};
