const SIZE = { width: 640, height: 480 };
const FRAMES_PER_SECOND = 15;

/** A ball that goes round before a wall, which has another colour behind the phone than before it. */
export function openDrawnCamera(wanted: boolean | MediaTrackConstraints): MediaStream {
  const canvas = Object.assign(document.createElement("canvas"), SIZE);
  const pen = canvas.getContext("2d");
  const isBack = typeof wanted === "object" && JSON.stringify(wanted.facingMode)?.includes("env");
  const draw = () => {
    if (!pen) return;
    pen.fillStyle = isBack ? "#31572c" : "#3c2a63";
    pen.fillRect(0, 0, SIZE.width, SIZE.height);
    const angle = performance.now() / 500;
    pen.fillStyle = "#f7f2ea";
    pen.beginPath();
    pen.arc(320 + 120 * Math.cos(angle), 240 + 120 * Math.sin(angle), 48, 0, 2 * Math.PI);
    pen.fill();
  };
  draw();
  const stream = canvas.captureStream(FRAMES_PER_SECOND);
  const timer = setInterval(() => {
    draw();
    if (stream.getTracks().every(({ readyState }) => readyState === "ended")) clearInterval(timer);
  }, 1000 / FRAMES_PER_SECOND);
  return stream;
}
