/** By address and colour; there are few of them. */
const tinted = new Map<string, Promise<string>>();

/** For browsers: the address of a picture in one colour that keeps the shape and the opacity of another one. */
export function tintPicture(address: string, color: string): Promise<string> {
  const key = `${color} ${address}`;
  let picture = tinted.get(key);
  if (!picture) {
    picture = paint(address, color);
    tinted.set(key, picture);
    // Once the network is back, it is tried again.
    picture.catch(() => tinted.delete(key));
  }
  return picture;
}

async function paint(address: string, color: string): Promise<string> {
  const image = new Image();
  // A canvas that has seen a picture of another server hands out nothing, unless that server allows it.
  image.crossOrigin = 'anonymous';
  image.src = address;
  await image.decode();
  const canvas = document.createElement('canvas');
  canvas.width = image.naturalWidth;
  canvas.height = image.naturalHeight;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser cannot draw pictures.');
  context.drawImage(image, 0, 0);
  context.globalCompositeOperation = 'source-in';
  context.fillStyle = color;
  context.fillRect(0, 0, canvas.width, canvas.height);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve));
  if (!blob) throw new Error('The browser cannot store the picture.');
  return URL.createObjectURL(blob);
}
