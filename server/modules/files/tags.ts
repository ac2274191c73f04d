/*
 * Lists a fixed set of tags and adds them to files or takes them off. Both changes start from
 * `askedTag`, which looks only in the request's workstation.
 */
import { inSpace } from './records';
import { found } from '../../answers';
import type { Api, Ctx } from '../../types';

/**
 * Files store these ids, which follow from the position: "Contract" is 1, "After" is 4. New tags
 * belong at the end.
 */
const TAGS = ['Contract', 'Floor plan', 'Before', 'After'].map((name, i) => ({ id: i + 1, name }));

/** The file and the tag that the request refers to, and the file's other tags. */
function askedTag(c: Ctx) {
  const { file_id, tag_id } = c.get('body');
  const file = found(
    inSpace(c, c.get('world').files.files).find(({ id }) => id === Number(file_id)),
  );
  const tag = found(TAGS.find(({ id }) => id === Number(tag_id)));
  // Leaving the tag out here prevents duplicates: assigning 1 to [1, 3] gives [3, 1].
  return { file, tag: tag.id, others: (file.tags ?? []).filter((id) => id !== tag.id) };
}

export function tagPaths(api: Api) {
  api.get('/admin/file-tags', (c) => c.json({ data: TAGS }));
  api.post('/admin/file-tags/assign', (c) => {
    const { file, tag, others } = askedTag(c);
    file.tags = [...others, tag];
    return c.json({ success: true });
  });
  api.post('/admin/file-tags/unassign', (c) => {
    const { file, others } = askedTag(c);
    file.tags = others;
    return c.json({ success: true });
  });
}
