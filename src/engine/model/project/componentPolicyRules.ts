import { BindArray } from '@/engine/base/BindArray';

/** The stored rules of one kind of content: the names of the changes that the page format allows. */
export type PolicyRules = BindArray<string>;

/** The same rules as named flags. */
export type PolicyFlags<Name extends string = string> = Record<Name, boolean>;

const SHAPE_FLAGS = ['available', 'transformer', 'style'] as const;
const ASSET_FLAGS = ['available'] as const;
const LAYOUT_FLAGS = ['available', 'transformer'] as const;
const PHOTO_SLOT_FLAGS = ['enabled', 'transformer', 'style'] as const;
const TEXT_FLAGS = [
  'bui',
  'align',
  'color',
  'font',
  'fontSize',
  'layers',
  'addComponent',
  'removeComponent',
  'transformer',
  'style',
] as const;

// A page format without rules of its own allows everything.
const allow = (flags: readonly string[]) => (): PolicyRules => new BindArray<string>(flags);

const parse =
  <Name extends string>(flags: readonly Name[]) =>
  (rules: Iterable<string>): PolicyFlags<Name> => {
    const allowed = new Set(rules);
    return Object.fromEntries(flags.map((flag) => [flag, allowed.has(flag)])) as PolicyFlags<Name>;
  };

export const defaultBackgroundPolicy = allow(ASSET_FLAGS);
export const defaultClipartPolicy = allow(SHAPE_FLAGS);
export const defaultEllipsePolicy = allow(SHAPE_FLAGS);
export const defaultFramePolicy = allow(ASSET_FLAGS);
export const defaultLayoutPolicy = allow(LAYOUT_FLAGS);
export const defaultMaskPolicy = allow(ASSET_FLAGS);
export const defaultRoundedRectanglePolicy = allow(SHAPE_FLAGS);
export const defaultThemePhotoPolicy = allow(ASSET_FLAGS);
export const defaultContentImagePolicy = allow(PHOTO_SLOT_FLAGS);
export const defaultVarnelLabelPolicy = allow(TEXT_FLAGS);

export const parseArrayBackgroundPolicyToObject = parse(ASSET_FLAGS);
export const parseArrayClipartPolicyToObject = parse(SHAPE_FLAGS);
export const parseArrayEllipsePolicyToObject = parse(SHAPE_FLAGS);
export const parseArrayFramePolicyToObject = parse(ASSET_FLAGS);
export const parseArrayLayoutPolicyToObject = parse(LAYOUT_FLAGS);
export const parseArrayMaskPolicyToObject = parse(ASSET_FLAGS);
export const parseArrayRoundedRectanglePolicyToObject = parse(SHAPE_FLAGS);
export const parseArrayThemePhotoPolicyToObject = parse(ASSET_FLAGS);
export const parseArrayCIPolicyToObject = parse(PHOTO_SLOT_FLAGS);
export const parseArrayVarnelLabelPolicyToObject = parse(TEXT_FLAGS);
