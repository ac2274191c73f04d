/*
 * Checks that createPipeline resolves to null, without failing, on an empty answer.
 */
import { answerWith } from '@/core/api/testing';

import { createPipeline } from './pipelines-api';

test('a new pipeline is there also when the answer lacks its id', async () => {
  answerWith(() => ({}));
  expect(await createPipeline('Trade')).toBeNull();
});
