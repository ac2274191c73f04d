/*
 * Lets the user add, rename and delete pipelines, and the stages of one pipeline, on a single
 * sliding page. openId decides which of the two lists is drawn: null shows the pipelines, an id
 * shows that pipeline's stages. The rows themselves come from the pipelines prop and are not
 * copied into state, which holds just the texts being typed and the renames under way. Creating,
 * renaming and deleting go through act, which reports a failure and clears the field that was sent
 * after a success.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { errorMessage } from '@/core/api/errors';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import { SlideUp } from '@/core/device/slide-up';
import { Layer } from '@/core/ui/layer';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { counted } from '@/corvane/kit/format/words';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';
import { stageName, type Pipeline } from '@/corvane/records/deals/deal';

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
import { NamedRow, type Renaming } from './named-row';

type Props = {
  visible: boolean;
  pipelines: Pipeline[];
  onClose: () => void;
};

/**
 * Both the starting state and the source of each field's empty value: act puts NOTHING[field] back
 * once that field was sent, and close puts back the whole.
 */
const NOTHING = { openId: null, newPipeline: '', newStage: '', pipeline: null, stage: null };

type State = {
  /** The pipeline whose stages are shown. */
  openId: number | null;
  newPipeline: string;
  newStage: string;
  /** What is being renamed. */
  pipeline: Renaming | null;
  stage: Renaming | null;
};

/** Where pipelines and their stages are made, renamed and deleted. */
export function PipelineSettingsModal({ visible, pipelines, onClose }: Props) {
  const [state, setState] = useState<State>(NOTHING);
  // Merges into the newest state, not the one this render saw, so two changes in a row don't undo
  // each other.
  const change = (some: Partial<State>) => setState((now) => ({ ...now, ...some }));
  const { top, bottom } = useSafeAreaInsets();
  const { run } = useOneAtATime();

  const { openId } = state;
  // Looked up anew in each render, so a renamed pipeline or a new stage shows as soon as the prop
  // has it. If the open pipeline is gone from the prop, the stage view stays, with the title
  // "Pipeline" and no stages.
  const open = pipelines.find(({ id }) => id === openId);
  const stages = open?.stages ?? [];

  /** What was sent of a field is done with then. What was typed there meanwhile stays. */
  const act = (action: () => Promise<unknown>, field?: Exclude<keyof State, 'openId'>) => {
    // Remembers the field as it is at the moment of sending, to compare it with what is there when
    // the answer comes. Without a field, as for deletions, nothing is compared or cleared.
    const sent = field && state[field];
    return run(async () => {
      try {
        await action();
      } catch (failure) {
        // Returning here skips the clearing below, so after a refusal the typed text is still
        // there to be sent again.
        return showAlert('Error', errorMessage(failure, 'Action failed'));
      }
      if (field) {
        // If "Sales" was sent and the field now says "Sales 2", the two differ and "Sales 2"
        // stays. A rename is compared as an object: change makes a new one for each edit, so a
        // later edit never equals the one sent.
        setState((now) => (now[field] === sent ? { ...now, [field]: NOTHING[field] } : now));
      }
    });
  };
  // Asks first and runs remove through act only after a yes. It passes no field, so half-typed
  // names survive a deletion.
  const askToDelete = async (what: 'pipeline' | 'stage', remove: () => Promise<void>) => {
    const sure = await askToConfirm({
      title: `Delete ${what}`,
      message: `Are you sure you want to delete this ${what}?`,
      action: 'Delete',
      cancel: 'Cancel',
      destructive: true,
    });
    if (sure) await act(remove);
  };
  const close = () => {
    // The component can stay mounted while hidden, so without this the next opening would show the
    // last pipeline and the old texts.
    setState(NOTHING);
    onClose();
  };

  const addPipeline = () => {
    const name = state.newPipeline.trim();
    // A name of spaces only is trimmed to nothing and not sent. The field is cleared by act, after
    // the server took the name.
    if (name) void act(() => createPipeline(name, newestOf(pipelines)), 'newPipeline');
  };
  const addStage = () => {
    const name = state.newStage.trim();
    if (!name || openId === null) return;
    // The highest stage id over all pipelines, whereas stages.length counts the open one alone.
    // With stages 4 and 9 in the open pipeline and 12 in another, createStage gets a count of 2
    // and a newest id of 12.
    const newest = newestOf(pipelines.flatMap((pipeline) => pipeline.stages ?? []));
    void act(() => createStage(openId, name, stages.length, newest), 'newStage');
  };

  return (
    <Layer visible={visible} onClose={close}>
      <SlideUp style={[styles.page, { paddingTop: top }]}>
        <PageHeader
          icon="chevron-back"
          label={openId === null ? 'Close' : 'Back to pipelines'}
          title={openId === null ? 'Pipeline settings' : open?.name || 'Pipeline'}
          onPress={openId === null ? close : () => change({ openId: null })}
        />
        <KeyboardAwareScrollView
          bottomOffset={spacing.xl}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}
        >
          {openId === null ? (
            <>
              <Composer
                placeholder="New pipeline name"
                value={state.newPipeline}
                onChange={(newPipeline) => change({ newPipeline })}
                onSubmit={addPipeline}
              />
              {pipelines.map(({ id, name, stages: own }) => (
                <NamedRow
                  key={id}
                  title={name ?? ''}
                  subtitle={counted(own?.length ?? 0, 'stage')}
                  renaming={state.pipeline?.id === id ? state.pipeline : null}
                  onRename={(text) => change({ pipeline: text === null ? null : { id, text } })}
                  onSave={(text) => act(() => renamePipeline(id, text), 'pipeline')}
                  onDelete={() => askToDelete('pipeline', () => deletePipeline(id))}
                  onOpen={() => change({ openId: id })}
                />
              ))}
            </>
          ) : (
            <>
              <Composer
                placeholder="New stage name"
                value={state.newStage}
                onChange={(newStage) => change({ newStage })}
                onSubmit={addStage}
              />
              {stages.map((stage) => (
                <NamedRow
                  key={stage.id}
                  title={stageName(stage)}
                  name={stage.name || stage.description || ''}
                  renaming={state.stage?.id === stage.id ? state.stage : null}
                  onRename={(text) =>
                    change({ stage: text === null ? null : { id: stage.id, text } })
                  }
                  onSave={(text) => act(() => renameStage(stage.id, text), 'stage')}
                  onDelete={() => askToDelete('stage', () => deleteStage(stage.id))}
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
 * The 0 covers an empty list, for which Math.max would otherwise give -Infinity. Ids 3, 8 and 5
 * give 8.
 */
const newestOf = (rows: { id: number }[]) => Math.max(0, ...rows.map(({ id }) => id));

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.bg },
  content: { gap: spacing.sm, padding: spacing.lg },
});
