/** Where the thumb stands for a touch at height `y` of the track: its offset, and the fraction of the way down. */
export function calculateYPosition(y: number, thumbHeight: number, trackHeight: number) {
  'worklet';
  const minHeight = thumbHeight / 2;
  const maxHeight = trackHeight - thumbHeight / 2;
  const clamped = Math.min(Math.max(y, minHeight), maxHeight);
  return { yPosition: clamped - minHeight, yPercentage: (clamped - minHeight) / (maxHeight - minHeight) };
}
