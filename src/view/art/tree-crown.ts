/** Of the picture's edge. */
const BOUGHS = { count: 7, distance: 0.27, radius: 0.2 };
const SHADOW = 'rgba(8, 12, 10, 0.4)';

/**
 * Makes a tree as it is seen from above from one seen from the side: its upper half, once as it is and once upside down
 * below, in the outline of a crown. Around that lies its shadow, through which the ground can be seen.
 */
export function drawTreeCrown(context: CanvasRenderingContext2D, size: number): void {
  const half = Math.floor(size / 2);
  context.save();
  context.clearRect(0, half, size, size - half);
  context.scale(1, -1);
  context.drawImage(context.canvas, 0, 0, size, half, 0, -size, size, half);
  context.restore();

  context.globalCompositeOperation = 'destination-in';
  context.fillStyle = '#000000';
  context.beginPath();
  context.arc(size / 2, size / 2, BOUGHS.distance * size, 0, 2 * Math.PI);
  for (let bough = 0; bough < BOUGHS.count; bough += 1) {
    const angle = (2 * Math.PI * bough) / BOUGHS.count;
    const x = size * (0.5 + BOUGHS.distance * Math.cos(angle));
    const y = size * (0.5 + BOUGHS.distance * Math.sin(angle));
    context.moveTo(x, y);
    context.arc(x, y, BOUGHS.radius * size, 0, 2 * Math.PI);
  }
  context.fill();

  context.globalCompositeOperation = 'destination-over';
  context.fillStyle = SHADOW;
  context.fillRect(0, 0, size, size);
}
