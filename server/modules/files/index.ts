/*
 * Manages the stored files and folders of a workspace, including their trash. Handlers work on
 * shared in-memory lists, and look up the requested record through the helpers in `records`.
 * Deleting a file or folder first only marks it; a file goes for good when deleted again, and both
 * go when the trash is emptied. Trashing a folder leaves its contents unmarked, so whether
 * something is in the trash can depend on the folders above it.
 */
import { linkedFilePaths } from './linked';
import {
  askedFile,
  askedFolder,
  currentFiles,
  fileRecord,
  fileRecords,
  folderFor,
  folderRecord,
  inSpace,
  isReachable,
  keepFile,
  wayTo,
} from './records';
import { makeSamples, type StoredFolder } from './samples';
import { tagPaths } from './tags';
import { checkFields, isBlank, matches, nextId, pageOf, refuse, remove } from '../../answers';
import { serverTime } from '../../clock';
import { sendFile } from '../../file-content';
import { spaceOf } from '../../firm-records';
import type { Api } from '../../types';

export const seed = makeSamples;

export function paths(api: Api) {
  linkedFilePaths(api);
  tagPaths(api);

  api.get('/admin/files-manager', async (c) => {
    const { trashed, folder_id, search = '' } = c.req.query();
    // A search at the top level includes all folders.
    const everywhere = !!search.trim() && !folder_id;
    // The trash is one flat list that ignores folder and search. Otherwise a missing folder id
    // becomes `null`, which stands for the top level.
    const rows = trashed
      ? inSpace(c, c.get('world').files.files).filter((file) => file.trashed)
      : currentFiles(c)
          .filter((file) => everywhere || file.folder_id === (Number(folder_id) || null))
          .filter((file) => matches(search, [file.name_file]));
    const { data, meta } = pageOf(c, rows, 50);
    return c.json({ ...meta, data: await fileRecords(c, data) });
  });
  api.get('/admin/files-manager/recents', async (c) => {
    // A missing, zero or unreadable limit falls back to 20.
    const newest = currentFiles(c).slice(0, Number(c.req.query('limit')) || 20);
    return c.json({ data: (await fileRecords(c, newest)).map((file) => ({ file })) });
  });
  api.get('/admin/files-manager/starred', async (c) => {
    const starred = currentFiles(c).filter(({ is_starred }) => is_starred);
    return c.json({ data: await fileRecords(c, starred) });
  });

  api.post('/admin/files-manager', async (c) => {
    const file = await keepFile(c, c.get('body')?.file);
    return c.json({ data: await fileRecord(c.get('world'), file) }, 201);
  });

  // The id accepts digits only, so this path can't catch `recents` or `starred`.
  api.get('/admin/files-manager/:id{\\d+}', async (c) => {
    const file = askedFile(c);
    if (file.trashed && !c.req.query('trashed')) refuse(404, 'Not found.');
    return c.json({ data: await fileRecord(c.get('world'), file) });
  });
  api.put('/admin/files-manager/:id{\\d+}', async (c) => {
    const file = askedFile(c);
    const { name_file } = c.get('body');
    checkFields({ name_file: isBlank(name_file) && 'The name field is required.' });
    // Only the displayed name changes. The file's URL uses `name_strong`, so existing links keep
    // working.
    Object.assign(file, { name_file, updated_at: serverTime() });
    return c.json({ data: await fileRecord(c.get('world'), file) });
  });
  api.post('/admin/files-manager/:id{\\d+}/move', (c) => {
    askedFile(c).folder_id = folderFor(c, c.get('body').folder_id);
    return c.json({ success: true });
  });
  api.post('/admin/files-manager/:id{\\d+}/star', (c) => {
    const file = askedFile(c);
    file.is_starred = !file.is_starred;
    return c.json({ success: true });
  });
  api.post('/admin/files-manager/:id{\\d+}/restore', (c) => {
    const file = askedFile(c);
    file.trashed = false;
    // If its folder can't be reached any more, the file moves to the top level, where it can be
    // found.
    if (!isReachable(c.get('world'), file.folder_id)) file.folder_id = null;
    return c.json({ success: true });
  });
  api.delete('/admin/files-manager/:id{\\d+}', (c) => {
    const { files } = c.get('world').files;
    const file = askedFile(c);
    // Deleting a file that is already in the trash removes it for good. The mark set below then no
    // longer matters.
    if (file.trashed) remove(files, file);
    file.trashed = true;
    return c.json({ success: true });
  });
  api.delete('/admin/files-manager', (c) => {
    if (c.req.query('empty_trash') !== 'true') refuse(422, 'Say what to delete.');
    const world = c.get('world');
    // True if the folder or one above it is in this workspace's trash. If trashed folder 3 holds
    // folder 4, then folder 4 and its files count as gone too, though they carry no mark.
    const gone = (folder: number | null) =>
      wayTo(world, folder).some((one) => one.trashed && one.workstation_id === spaceOf(c));
    const { files, folders } = world.files;
    const inTrash = inSpace(c, files).filter(
      ({ trashed, folder_id }) => trashed || gone(folder_id),
    );
    // Both lists are complete before anything is removed, because `gone` needs the parent folders
    // to still be there.
    const foldersInTrash = folders.filter(({ id }) => gone(id));
    for (const file of inTrash) remove(files, file);
    for (const folder of foldersInTrash) remove(folders, folder);
    return c.json({ success: true });
  });

  api.get('/admin/folder-manager', (c) => {
    const { trashed, parent_id } = c.req.query();
    const world = c.get('world');
    // Only folders that were trashed themselves appear in the trash, not the subfolders inside
    // them.
    const rows = inSpace(c, world.files.folders).filter((folder) =>
      trashed
        ? folder.trashed
        : !folder.trashed && folder.parent_id === (Number(parent_id) || null),
    );
    return c.json({ data: rows.map((folder) => folderRecord(world, folder)) });
  });
  api.get('/admin/folder-manager/:id{\\d+}', (c) => {
    const folder = askedFolder(c);
    if (folder.trashed) refuse(404, 'Not found.');
    const way = wayTo(c.get('world'), folder.id);
    const breadcrumbs = way.map(({ id, name }) => ({ id, name }));
    return c.json({ data: { ...folderRecord(c.get('world'), folder), breadcrumbs } });
  });
  api.post('/admin/folder-manager', (c) => {
    const { folders } = c.get('world').files;
    const { name, parent_id } = c.get('body');
    checkFields({ name: isBlank(name) && 'The name field is required.' });
    // `folderFor` runs while the record is being built, so a refused parent leaves the list
    // unchanged.
    const folder: StoredFolder = {
      id: nextId(folders),
      name,
      parent_id: folderFor(c, parent_id),
      workstation_id: spaceOf(c),
      trashed: false,
    };
    folders.push(folder);
    return c.json({ data: folderRecord(c.get('world'), folder) }, 201);
  });
  api.put('/admin/folder-manager/:id{\\d+}', (c) => {
    const folder = askedFolder(c);
    const { name } = c.get('body');
    checkFields({ name: isBlank(name) && 'The name field is required.' });
    folder.name = name;
    return c.json({ data: folderRecord(c.get('world'), folder) });
  });
  api.delete('/admin/folder-manager/:id{\\d+}', (c) => {
    // The contents keep their own marks, so restoring the folder brings back what was in it.
    askedFolder(c).trashed = true;
    return c.json({ success: true });
  });
  api.post('/admin/folder-manager/:id{\\d+}/restore', (c) => {
    const folder = askedFolder(c);
    folder.trashed = false;
    // The mark is cleared first, because the check starts at this folder. If a folder above is
    // still unreachable, this one moves to the top level.
    if (!isReachable(c.get('world'), folder.id)) folder.parent_id = null;
    return c.json({ success: true });
  });
}

/** Stored files need only their URL, not a session, so that embedded pages can load them. */
export function storedFiles(storage: Api) {
  storage.get('/assets/files/*', (c) => {
    // The last part of the path is decoded before the lookup: `a%20b.pdf` looks for `a b.pdf`.
    const name = decodeURIComponent(new URL(c.req.url).pathname.split('/').at(-1)!);
    // Trashed files are found as well, so pages that embed one keep working until it is deleted
    // for good.
    const file = c.get('world').files.files.find(({ name_strong }) => name_strong === name);
    if (!file) return c.notFound();
    return sendFile(c, file.content, file.mime_type);
  });
}
