import { isRecord, pickKeys, requireList, requireRecord, reshapeOrNull, type ReplyRecord } from './replyRecords';

const PROJECT_KEYS = [
  '__type',
  'id',
  'editorType',
  'productFamilyId',
  'pageCount',
  'daysToDeletion',
  'createTime',
  'projectLogoUrl',
  'thumbnailUrl',
];

const SAVE_KEYS = ['__type', 'pageCount', 'clearPhotosRequired', 'extraData', 'url'];

const WORKSPACE_KEYS = [
  '__type',
  'id',
  'photoDpiWarning',
  'photoDpiError',
  'endPaper',
  'pages',
  'allowMoreSlidesThanPages',
  'splitType',
  'reloadDesignOnWorkspaceChange',
];

const THEME_KEYS = ['__type', 'id', 'name', 'jsonUrl'];

const THEME_TAG_KEYS = [
  'backgroundTags',
  'clipartTags',
  'fontTags',
  'frameTags',
  'maskTags',
  'layoutTags',
  'themePhotoTags',
];

const SKIN_KEYS = ['__type', 'pages', 'defaultBgColor'];

const PAGES_SETTINGS_KEYS = ['__type', 'pagesFrom', 'pagesTo', 'pagesInitial', 'additionalPagesMultiplier'];

/** The project with its last save and its attribute combinations. */
export function simplifyProject(project: ReplyRecord): ReplyRecord {
  const params = requireList(project.params, 'params');
  return {
    ...pickKeys(project, PROJECT_KEYS),
    projectSave: isRecord(project.projectSave) ? simplifySave(project.projectSave) : undefined,
    params: params.map((entry) => simplifyParams(requireRecord(entry, 'params'))),
  };
}

function simplifySave(save: ReplyRecord): ReplyRecord {
  // The back end keeps the extra data without its type; the reader needs it to build the class again.
  if (isRecord(save.extraData)) save.extraData.__type = 'ProjectExtraData';
  return pickKeys(save, SAVE_KEYS);
}

function simplifyParams(params: ReplyRecord): ReplyRecord {
  return {
    ...pickKeys(params, ['__type', 'slideCopies', 'attributeValues']),
    workspace: reshapeOrNull(params.workspace, simplifyWorkspace),
    coverWorkspace: reshapeOrNull(params.coverWorkspace, simplifyWorkspace),
    blockWorkspace: reshapeOrNull(params.blockWorkspace, simplifyWorkspace),
    theme: reshapeOrNull(params.theme, simplifyTheme),
    coverTheme: reshapeOrNull(params.coverTheme, simplifyTheme),
    blockTheme: reshapeOrNull(params.blockTheme, simplifyTheme),
    skin: reshapeOrNull(params.skin, simplifySkin),
    coverSkin: reshapeOrNull(params.coverSkin, simplifySkin),
    blockSkin: reshapeOrNull(params.blockSkin, simplifySkin),
    pagesSettings: reshapeOrNull(params.pagesSettings, (settings) => pickKeys(settings, PAGES_SETTINGS_KEYS)),
    ...pickKeys(params, ['calendarContent']),
  };
}

function simplifyWorkspace(workspace: ReplyRecord): ReplyRecord {
  return pickKeys(workspace, WORKSPACE_KEYS);
}

function simplifyTheme(theme: ReplyRecord): ReplyRecord {
  return {
    ...pickKeys(theme, THEME_KEYS),
    designWorkspace: reshapeOrNull(theme.designWorkspace, simplifyWorkspace),
    ...pickKeys(theme, THEME_TAG_KEYS),
  };
}

function simplifySkin(skin: ReplyRecord): ReplyRecord {
  return pickKeys(skin, SKIN_KEYS);
}
