/** A browser whose camera looks at a QR code. */
import createCode from 'qrcode-generator';
import { mkdirSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from './chromium';

const SIDE = 480;

/** One picture as a video without compression: brightness for each point, then two planes without colour. */
function videoOf(text: string): Buffer {
  const code = createCode(0, 'M');
  code.addData(text);
  code.make();
  const cells = code.getModuleCount() + 8;
  const cell = Math.floor(SIDE / cells);
  const brightness = Buffer.alloc(SIDE * SIDE, 235);
  for (let y = 0; y < SIDE; y += 1)
    for (let x = 0; x < SIDE; x += 1) {
      const [row, column] = [Math.floor(y / cell) - 4, Math.floor(x / cell) - 4];
      const inside = row >= 0 && column >= 0 && row < cells - 8 && column < cells - 8;
      if (inside && code.isDark(row, column)) brightness[y * SIDE + x] = 16;
    }
  const header = `YUV4MPEG2 W${SIDE} H${SIDE} F5:1 Ip A1:1 C420jpeg\nFRAME\n`;
  return Buffer.concat([Buffer.from(header), brightness, Buffer.alloc((SIDE * SIDE) / 2, 128)]);
}

/** For `test.use` at the head of a file with journeys. */
export function cameraShowing(text: string) {
  const folder = join(tmpdir(), 'journeys-camera');
  mkdirSync(folder, { recursive: true });
  const video = join(folder, `${encodeURIComponent(text)}-${process.pid}.y4m`);
  writeFileSync(video, videoOf(text));
  return {
    launchOptions: {
      executablePath: chromium(),
      args: [
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
        `--use-file-for-fake-video-capture=${video}`,
      ],
    },
  };
}
