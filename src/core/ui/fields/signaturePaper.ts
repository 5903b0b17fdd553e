export interface Size {
  width: number;
  height: number;
}

/**
 * Where a touch on the pad lies on the paper. The paper keeps the size that the pad had at the first stroke: turning the
 * phone or opening the keyboard then shrinks the drawing and cuts nothing off.
 */
export function onPaper(touch: { x: number; y: number }, pad: Size, paper: Size): { x: number; y: number } {
  const scale = Math.min(pad.width / paper.width, pad.height / paper.height);
  const place = (at: number, room: number, length: number) =>
    Math.round(((at - (room - length * scale) / 2) / scale) * 10) / 10;
  return { x: place(touch.x, pad.width, paper.width), y: place(touch.y, pad.height, paper.height) };
}

/** The paper's size with its longer side cut down to `side`. */
export function shrunk(paper: Size, side: number): Size {
  const scale = Math.min(1, side / Math.max(paper.width, paper.height, 1));
  return { width: Math.floor(paper.width * scale), height: Math.floor(paper.height * scale) };
}
