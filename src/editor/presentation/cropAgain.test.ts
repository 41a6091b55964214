/*
 * Checks that rememberCrops, called before a change of layout, lets the new slots be cropped anew
 * only where the customer hadn't cropped the photo. Old and new slots are different objects,
 * matched by the id of their photo.
 */
import { expect, test } from 'vitest';
import { Rect } from '@/common/Rect';
import { Workspace } from '@/editor/project/Workspace';
import { AFRect } from '@/engine/base/AFRect';
import { sampleBleed, sampleCanvas } from '@/engine/geometry/sampleSegments';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { FileData } from '@/engine/model/project/FileData';
import { rememberCrops } from './cropAgain';
import { ImageSlot } from './ImageSlot';
import { sampleEditor, samplePhoto } from './sampleEditor';

test.each(['mirror', 'natural'] as const)(
  'with a %s border, a new layout keeps heads in view, and crops made by hand',
  (border) => {
    const segments = sampleCanvas({ width: 300, height: 300, ...sampleBleed(20) }, border);
    // Reaches from 0.15 to 0.25 of the photo's height.
    const head = { x: 0.4, y: 0.15, width: 0.1, height: 0.1 };
    const photos = ['left alone', 'cropped'].map((name) => samplePhoto(name, [3000, 4000], [head]));
    const { host } = sampleEditor(segments, { photos });
    const createSlot = (name: string, height: number, imageRect: AFRect) => {
      const fileData = new FileData(host.projectPhotos.add(name), 'userMedia');
      const document = Object.assign(new ContentImageData(), { width: 1, height, fileData, imageRect });
      return new ImageSlot(host, new Workspace(segments.project.workspace!), document);
    };

    const slots = photos.map((photo) => createSlot(photo.id, 1, new AFRect()));
    for (const slot of slots) slot.updateSource(slot.photo!.id);
    // Counts as a crop by hand, unlike the one that the first slot got with its photo.
    slots[1]!.updateImageRect(Rect.create({ x: 0.2, y: 0.45, width: 0.6, height: 0.45 }));
    const cropAgain = rememberCrops(slots);
    // Of 3000 by 4000 pixels this takes 1800 by 900, which suits a slot half as high as wide. It
    // starts at 0.5, well below the head, so the first photo passes only if it is really cropped
    // again.
    const newCrop = new AFRect(0.2, 0.5, 0.6, 0.225);
    const newSlots = photos.map((photo) => createSlot(photo.id, 0.5, newCrop));
    cropAgain(newSlots);
    const [leftAlone, cropped] = newSlots.map(({ imageRect }) => imageRect);
    expect(leftAlone!.y).toBeLessThan(head.y);
    expect(leftAlone!.y + leftAlone!.height).toBeGreaterThan(head.y + head.height);
    expect(cropped).toEqual(Rect.create(newCrop));
  },
);
