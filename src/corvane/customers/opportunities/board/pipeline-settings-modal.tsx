/*
 * Shows two levels in one modal, switched by openId: the list of pipelines while it is null,
 * otherwise the stages of that pipeline. Each level has a field for a new name above rows that
 * rename and delete. The rows and the fields call the functions of the pipelines API, while what
 * is listed comes solely from the pipelines prop. Both entry hooks live in the modal itself rather
 * than in the levels, so leaving a level has to clear its field explicitly.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import { SlideUp } from '@/core/device/slide-up';
import { Layer } from '@/core/ui/layer';
import { counted } from '@/corvane/kit/format/words';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';
import { stageName, type Pipeline } from '@/corvane/records/opportunities/opportunity';

import {
  createPipeline,
  createStage,
  deletePipeline,
  deleteStage,
  renamePipeline,
  renameStage,
} from './pipelines-api';
import { Composer } from '../composer';
import { PageHeader } from '../page-header';
import { useNewEntry, type NewEntry } from '../use-new-entry';
import { NamedRow } from './named-row';

type Props = { visible: boolean; pipelines: Pipeline[]; onClose: () => void };

/** The settings to create, rename and delete pipelines and their stages. */
export function PipelineSettingsModal({ visible, pipelines, onClose }: Props) {
  /** The pipeline whose stages are shown. */
  const [openId, setOpenId] = useState<number | null>(null);
  const { top, bottom } = useSafeAreaInsets();
  // Looked up at each render, so a change in the prop shows at once. If the open pipeline is no
  // longer in the prop, this is undefined: the title becomes "Pipeline" and the list of stages is
  // empty.
  const open = pipelines.find(({ id }) => id === openId);
  const stages = open?.stages ?? [];

  const common = { title: 'Pipelines', empty: '', inWords: String, failure: 'Action failed' };
  const newPipeline = useNewEntry({
    ...common,
    place: 'new pipeline',
    // The highest known id goes along, to tell a pipeline made by this request from those that
    // were there before.
    add: (name: string) => createPipeline(name.trim(), newestOf(pipelines)),
  });
  // The place contains the pipeline's id, for example "new stage of pipeline 7", which keeps the
  // entries of different pipelines apart.
  const newStage = useNewEntry({
    ...common,
    place: `new stage of pipeline ${openId}`,
    // The new stage goes to the end: with three stages present it is sent position 3. The newest
    // id is taken over the stages of all pipelines, not just the open one. The assertion on openId
    // relies on the field being drawn only while a pipeline is open.
    add: (name: string) => {
      const newest = newestOf(pipelines.flatMap((pipeline) => pipeline.stages ?? []));
      return createStage(openId!, name.trim(), stages.length, newest);
    },
  });
  // Returns to the list of pipelines and drops an unfinished stage name, which would otherwise
  // still be held when stages are next shown.
  const closePipeline = () => {
    newStage.setFields('');
    setOpenId(null);
  };
  // Leaves from either level and resets both, so the modal opens next time at the list of
  // pipelines. The layer uses this directly, whereas the header's button goes back one level
  // first.
  const close = () => {
    newPipeline.setFields('');
    closePipeline();
    onClose();
  };

  return (
    <Layer visible={visible} onClose={close}>
      <SlideUp style={[styles.page, { paddingTop: top }]}>
        <PageHeader
          icon="chevron-back"
          label={openId === null ? 'Close' : 'Back to pipelines'}
          title={openId === null ? 'Pipeline settings' : open?.name || 'Pipeline'}
          onPress={openId === null ? close : closePipeline}
        />
        <KeyboardAwareScrollView
          bottomOffset={spacing.xl}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}
        >
          {openId === null ? (
            <>
              <NewName placeholder="New pipeline name" entry={newPipeline} />
              {pipelines.map(({ id, name, stages: own }) => (
                <NamedRow
                  key={id}
                  what="pipeline"
                  id={id}
                  title={name ?? ''}
                  subtitle={counted(own?.length ?? 0, 'stage')}
                  rename={renamePipeline}
                  remove={deletePipeline}
                  onOpen={() => setOpenId(id)}
                />
              ))}
            </>
          ) : (
            <>
              <NewName placeholder="New stage name" entry={newStage} />
              {stages.map((stage) => (
                <NamedRow
                  key={stage.id}
                  what="stage"
                  id={stage.id}
                  title={stageName(stage)}
                  name={stage.name || stage.description || ''}
                  rename={renameStage}
                  remove={deleteStage}
                />
              ))}
              {stages.length === 0 && <Text style={text.muted}>No stages yet. Add one above.</Text>}
            </>
          )}
        </KeyboardAwareScrollView>
      </SlideUp>
    </Layer>
  );
}

/**
 * While a name is being saved, it stays visible below the field, for example as "Trade · Saving…".
 */
const NewName = ({ placeholder, entry }: { placeholder: string; entry: NewEntry<string> }) => (
  <>
    <Composer placeholder={placeholder} {...entry.composer} />
    {entry.adding && <Text style={text.muted}>{`${entry.adding} · Saving…`}</Text>}
  </>
);

/**
 * The leading 0 covers an empty list, for which Math.max would return -Infinity. Ids 4, 9 and 7
 * give 9.
 */
const newestOf = (rows: { id: number }[]) => Math.max(0, ...rows.map(({ id }) => id));

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.bg },
  content: { gap: spacing.sm, padding: spacing.lg },
});
