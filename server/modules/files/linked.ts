import { currentFiles, fileRecord, keepFile } from './records';
import type { StoredFile } from './samples';
import { checkFields, isBlank, rowById } from '../../answers';
import { receiptFiles } from '../../receipt-files';
import type { Api, Ctx } from '../../types';

/** Screens that list the files of a record take the address as it comes. */
const withAddress = async (c: Ctx, file: StoredFile) => ({
  ...(await fileRecord(c.get('world'), file)),
  url: `${new URL(c.req.url).origin}/storage/assets/files/uploads/${file.name_strong}`,
});

/** What is linked to one record, the newest first. */
const linkedFiles = (c: Ctx, type: string | undefined, id: number) =>
  Promise.all(
    currentFiles(c)
      .filter(({ linkedTo }) => linkedTo?.type === type && linkedTo?.id === id)
      .map((file) => withAddress(c, file)),
  );

/** The files of one record: a customer's, an order's. */
export function linkedFilePaths(api: Api) {
  api.get('/admin/files-manager/by-entity', async (c) => {
    const { linkable_type, linkable_id } = c.req.query();
    return c.json({ data: await linkedFiles(c, linkable_type, Number(linkable_id)) });
  });

  // Those that people added, and those that the firm's own documents are.
  api.get('/admin/orders/:id/all-documents', async (c) => {
    const { id } = rowById(c, c.get('world').firmOrders.orders);
    return c.json({ data: [...(await linkedFiles(c, 'order', id)), ...receiptFiles(c, id)] });
  });

  api.post('/admin/files-manager/upload-linked', async (c) => {
    const { linkable_type: type, linkable_id, ...body } = c.get('body') ?? {};
    checkFields({
      linkable_type: isBlank(type) && 'The linkable type field is required.',
      linkable_id: !Number(linkable_id) && 'The linkable id field is required.',
    });
    const sent = [body.file ?? body['file[]']].flat();
    const linkedTo = { type, id: Number(linkable_id) };
    const kept = [];
    for (const file of sent) kept.push(await keepFile(c, file, { linkedTo }));
    return c.json({ data: await Promise.all(kept.map((file) => withAddress(c, file))) }, 201);
  });
}
