/** The icons of the keyboard's picture, as paths for a `LineIcon`. */
export const pictureIcons = {
  back: "M15 5l-7 7 7 7",
  video: "M3 7h11v10H3zM14 11l6-4v10l-6-4",
  call: "M5 4h4l1.5 4.5-2.3 1.6a12 12 0 0 0 5.7 5.7l1.6-2.3L20 15v4a1.5 1.5 0 0 1-1.6 1.5A15.5 15.5 0 0 1 3.5 5.6 1.5 1.5 0 0 1 5 4z",
  ticks: "M2 13l4 4 8-10M11 16l1 1 8-10",
  plus: "M12 5v14M5 12h14",
  camera: "M4 8h3.5L9 5.5h6L16.5 8H20v11H4zM12 16.4a3.2 3.2 0 1 0 0-6.4 3.2 3.2 0 0 0 0 6.4z",
  mic: "M12 4a3 3 0 0 1 3 3v4a3 3 0 0 1-6 0V7a3 3 0 0 1 3-3zM6 11a6 6 0 0 0 12 0M12 17v3",
  fix: "M12 6.5C10 5 7 4.5 4 5v13c3-.5 6 0 8 1.5 2-1.5 5-2 8-1.5V5c-3-.5-6 0-8 1.5zM12 6.5v13",
  rewrite: "M19 12a7 7 0 1 1-2.1-5M19 4v4h-4",
  suggest: "M12 4l1.8 5.2L19 11l-5.2 1.8L12 18l-1.8-5.2L5 11l5.2-1.8z",
  check: "M5 12.5l4.5 4.5L19 7.5",
  sliders: "M4 8h10M18 8h2M16 6v4M4 16h2M10 16h10M8 14v4",
  shift: "M12 4l8 8h-4v7H8v-7H4z",
  delete: "M9 6h11v12H9l-6-6zM12 10l4 4M16 10l-4 4",
  globe:
    "M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM3.5 12h17M12 3.5c5 5 5 12 0 17-5-5-5-12 0-17z",
};
