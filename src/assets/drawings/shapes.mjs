const round = (n) => Math.round(n * 10) / 10;
const at = ([x, y]) => `${round(x)} ${round(y)}`;

/** Béziers through the points, from the first of them, where the path stands already. */
function through(points) {
  return points
    .slice(1)
    .map((to, i) => {
      const from = points[i];
      const before = points[i - 1] ?? from;
      const after = points[i + 2] ?? to;
      const leave = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6];
      const arrive = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6];
      return `C${at(leave)} ${at(arrive)} ${at(to)}`;
    })
    .join("");
}

/** The outline of a limb: points [x, y, half its thickness there] along the bone, with round ends. */
export function limb(...points) {
  const side = (sign) =>
    points.map(([x, y, half], i) => {
      const [fromX, fromY] = points[i - 1] ?? points[i];
      const [toX, toY] = points[i + 1] ?? points[i];
      const offset = (sign * half) / Math.hypot(toX - fromX, toY - fromY);
      return [x + offset * (toY - fromY), y - offset * (toX - fromX)];
    });
  const there = side(1);
  const back = side(-1).reverse();
  const end = ([, , half], to) => `A${half} ${half} 0 0 1 ${at(to)}`;
  return `M${at(there[0])}${through(there)}${end(points.at(-1), back[0])}${through(back)}${end(points[0], there[0])}Z`;
}

/** A box with round corners, placed by its upper left one. */
export function box(x, y, width, height, radius) {
  const corner = (toX, toY) => `a${radius} ${radius} 0 0 1 ${toX * radius} ${toY * radius}`;
  const [across, down] = [width - 2 * radius, height - 2 * radius];
  return `M${x + radius} ${y}h${across}${corner(1, 1)}v${down}${corner(-1, 1)}h${-across}${corner(-1, -1)}v${-down}${corner(1, -1)}z`;
}

let clips = 0;

/** A drawing that shows only inside the path. */
export function inside(path, drawing) {
  const id = `clip-${++clips}`;
  return `<clipPath id="${id}"><path d="${path}"/></clipPath><g clip-path="url(#${id})">${drawing}</g>`;
}

/** One flat form with the light from the upper left: its lower right edge lies in the shade. */
export function lit(path, [light, shade], depth = 8) {
  return inside(
    path,
    `<path d="${path}" fill="${shade}"/>
    <path d="${path}" fill="${light}" transform="translate(${-depth} ${-depth})"/>`,
  );
}

export const line = (path, colour, width) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

export const place = (drawing, x, y, { turn = 0, scale = 1 } = {}) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${drawing}</g>`;

export const mirrored = (drawing) => `<g transform="scale(-1 1)">${drawing}</g>`;

/** A whole picture, its origin in the middle. */
export const picture = (width, height, drawing) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${-width / 2} ${-height / 2} ${width} ${height}">${drawing}</svg>`;
