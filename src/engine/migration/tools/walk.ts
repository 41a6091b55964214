/**
 * The ways through a stored document that the migration tools share. Shipped tools rest on them,
 * so they never change what they visit.
 *
 * Each gives a list of its own: a tool may change the document's lists while it walks. Empty
 * places (null) in component lists hold nothing to migrate and are passed over.
 */

type Slides<Slide> = { slides: Slide[] };
type Components<Component> = { components: Component[] };
type Backgrounds<Part> = { background: { primary: Part; secondary: Part } };

export function slides<Slide>(presentation: Slides<Slide>): Slide[] {
  return items(presentation.slides, 'slides');
}

export function slideComponents<Component>(presentation: Slides<Components<Component>>): Component[] {
  const found: Component[] = [];
  for (const slide of slides(presentation)) addRecords(slide.components, 'components', found);
  return found;
}

export function globalComponents<Component>(presentation: { globalComponents: Component[] }): Component[] {
  return records(presentation.globalComponents, 'globalComponents');
}

export function layoutComponents<Component>(layout: Components<Component>): Component[] {
  return records(layout.components, 'components');
}

/** The primary and then the secondary background of each slide, missing ones included. */
export function backgroundParts<Part>(presentation: Slides<Backgrounds<Part>>): Part[] {
  return slides(presentation).flatMap(({ background }) => [background.primary, background.secondary]);
}

/** The user's calendar events. Old saves left empty places among them, and some hold no list. */
export function userCelebrations<Celebration>(presentation: {
  additionalFields: { userCelebrations?: Celebration[] | null };
}): Celebration[] {
  return records(presentation.additionalFields.userCelebrations ?? [], 'userCelebrations');
}

/** Calendars with a layout of the given kind. They are looked for among the global components only. */
export function globalCalendars<Layout extends { type: string }, Calendar extends { layout?: Layout | null }>(
  presentation: { globalComponents: (Calendar & { __type?: string })[] },
  layoutType: Layout['type'],
): (Calendar & { layout: Layout })[] {
  return globalComponents(presentation).filter(
    (component): component is Calendar & { layout: Layout } =>
      component.__type === 'CalendarCompData' && component.layout?.type === layoutType,
  );
}

/** The pages of a project's workspace, none when there is no workspace. */
export function workspacePages<Page>(workspace: { pages?: Page[] } | null | undefined): Page[] {
  return workspace?.pages ? items(workspace.pages, 'pages') : [];
}

/** The first page of a project's workspace, when it has any. */
export function firstPage<Page>(workspace: { pages?: Page[] } | null | undefined): Page | undefined {
  return workspacePages(workspace)[0];
}

function records<Item>(list: Item[], key: string): Item[] {
  const found: Item[] = [];
  addRecords(list, key, found);
  return found;
}

function addRecords<Item>(list: Item[], key: string, found: Item[]): void {
  checkList(list, key);
  list.forEach((item) => {
    if (typeof item === 'object' && item !== null) found.push(item);
  });
}

function items<Item>(list: Item[], key: string): Item[] {
  checkList(list, key);
  const found: Item[] = [];
  list.forEach((item) => found.push(item));
  return found;
}

// A layout may carry its components as a list of the engine, which has forEach but is no array.
function checkList(list: unknown[], key: string): void {
  if (typeof list?.forEach !== 'function') throw new Error(`The stored document has no list "${key}"`);
}
