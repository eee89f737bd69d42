import { icons } from "../../ui/icons";

/** What marks the parts of a find's page: paths for `LineIcon`. */
export const detailIcons = {
  bulb: "M9.5 17.5h5M10.5 20.5h3M9.5 17.5v-2.6A6 6 0 1 1 14.5 14.9v2.6",
  copy: icons.copy,
  draw: icons.pencil,
  folder: "M3.5 6h6l2 2.5h9v10h-17z",
  friend:
    "M10 4.5a3.5 3.5 0 1 1 0 7 3.5 3.5 0 0 1 0-7zM3.5 19.5c.7-3.2 3.2-4.8 6.5-4.8s5.8 1.6 6.5 4.8M18.5 8v5M16 10.5h5",
  lock: icons.lock,
  move: "M3.5 6h6l2 2.5h9v10h-17zM8.5 13.5h6.5M12.5 11l2.5 2.5-2.5 2.5",
  movie: "M4 5h16v14H4zM8 5v14M16 5v14M4 9.7h4M4 14.3h4M16 9.7h4M16 14.3h4",
  note: "M6 3.5h12v17H6zM9 8h6M9 12h6M9 16h3.5",
  open: icons.northEast,
  palette:
    "M12 3.5a8.5 8.5 0 1 0 0 17c1.5 0 1.9-1 1.4-2-.7-1.4.1-2.6 1.6-2.6h2.5c1.8 0 3-1.3 3-3.4 0-5-3.8-9-8.5-9zM7.8 12v.01M10.5 7.8v.01M15.3 8.3v.01",
  pin: "M12 21c-4-4.5-6.5-7.7-6.5-11a6.5 6.5 0 0 1 13 0c0 3.3-2.5 6.5-6.5 11zM12 7.5a2.5 2.5 0 1 1 0 5 2.5 2.5 0 0 1 0-5z",
  publish: "M20.5 3.5L3.5 10.3l6.7 3.5 3.5 6.7zM10.2 13.8l4.3-4.3",
  ready: "M12 3.5a8.5 8.5 0 1 1 0 17 8.5 8.5 0 0 1 0-17zM8.3 12.2l2.6 2.6 4.8-5.2",
  refresh: icons.again,
  share: "M12 15V4M8 7.5l4-4 4 4M7.5 11H5.5v9.5h13V11h-2",
  sparkle: icons.sparkle,
  trash: icons.trash,
  tree: "M12 21v-5M12 3l5 6.5h-2.6L18.5 16h-13l4.1-6.5H7z",
  verified:
    "M12 2.8l2.5 1.9 3.1-.1.9 3 2.6 1.7-1 2.7 1 2.7-2.6 1.7-.9 3-3.1-.1L12 21.2l-2.5-1.9-3.1.1-.9-3-2.6-1.7 1-2.7-1-2.7 2.6-1.7.9-3 3.1.1zM8.6 12.1l2.4 2.4 4.4-4.7",
};
