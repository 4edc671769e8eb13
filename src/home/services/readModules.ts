/*
 * Turns two kinds of untyped reply into module groups, spreading the checked fields over the raw
 * ones of each group and row.
 */
import { type Fields, readRows } from '@/core/read';
import type { ModuleGroup, PlatformModuleGroup } from '@/core/session';

/**
 * An empty text becomes undefined. Callers spread the result after wire, so it also covers a raw
 * value that is no text.
 */
const texts = (row: Fields, ...names: string[]) =>
  Object.fromEntries(names.map((name) => [name, row.text(name) || undefined]));

// What has no code can't be opened.

export const readModuleGroups = (reply: unknown): ModuleGroup[] =>
  readRows(reply, (group) => ({
    ...group.wire,
    groupId: group.text('groupId'),
    ModuleList: group.rows('ModuleList', (row) =>
      row.text('Id')
        ? {
            ...row.wire,
            ...texts(row, 'moduleName', 'iconUrl', 'homeUrl'),
            Id: row.text('Id'),
            Name: row.text('Name'),
          }
        : undefined,
    ),
  }));

/**
 * Rows are kept by code here, not by Id.
 */
export const readPlatformGroups = (reply: unknown): PlatformModuleGroup[] =>
  readRows(reply, (group) => ({
    ...group.wire,
    ...texts(group, 'groupCode', 'groupName'),
    groupList: group.rows('groupList', (row) =>
      row.text('code')
        ? { ...row.wire, ...texts(row, 'name', 'pictureUrl', 'homeUrl'), code: row.text('code') }
        : undefined,
    ),
  }));
