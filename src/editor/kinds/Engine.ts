/**
 * Documents of the engine whose view models have the same names. Import them under one name, so that it is always clear
 * which side is meant: `import type * as Engine from '@/editor/kinds/Engine'`.
 */
export type { CalendarContent } from '@/engine/model/project/CalendarContent';
export type { EditorSegments } from '@/engine/model/EditorSegments';
export type { PagesSettings } from '@/engine/model/project/PagesSettings';
export type { ProductFamily } from '@/engine/model/product/ProductFamily';
