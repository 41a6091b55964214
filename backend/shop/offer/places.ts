/** Towns that photos are often taken near. */
const places: [name: string, latitude: number, longitude: number][] = [
  ['Warszawa', 52.23, 21.01],
  ['Kraków', 50.06, 19.94],
  ['Gdańsk', 54.35, 18.65],
  ['Zakopane', 49.3, 19.95],
  ['Berlin', 52.52, 13.4],
  ['München', 48.14, 11.58],
  ['Roma', 41.9, 12.5],
  ['Venezia', 45.44, 12.33],
  ['Paris', 48.86, 2.35],
  ['Nice', 43.7, 7.27],
  ['London', 51.51, -0.13],
  ['Edinburgh', 55.95, -3.19],
  ['Barcelona', 41.39, 2.17],
  ['Sevilla', 37.39, -5.99],
  ['Praha', 50.08, 14.44],
  ['Wien', 48.21, 16.37],
  ['Lisboa', 38.72, -9.14],
  ['Reine, Lofoten', 67.93, 13.09],
];

export interface Coordinates {
  latitude: number;
  longitude: number;
}

const farthest = 100; // kilometres
const kilometresPerDegree = 111;

/** The nearest town to the middle of the photos, or nothing when all are far away. */
export function placeName(photos: Coordinates[]): string | null {
  const middle = (key: keyof Coordinates) => photos.reduce((sum, photo) => sum + photo[key], 0) / photos.length;
  const [latitude, longitude] = [middle('latitude'), middle('longitude')];
  const width = Math.cos((latitude * Math.PI) / 180);
  const near = places
    .map(([name, lat, lon]) => ({
      name,
      distance: kilometresPerDegree * Math.hypot(lat - latitude, (lon - longitude) * width),
    }))
    .toSorted((a, b) => a.distance - b.distance)[0];
  return near && near.distance <= farthest ? near.name : null;
}
