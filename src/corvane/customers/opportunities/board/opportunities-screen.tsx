import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { Screen } from '@/corvane/kit/ui/screen';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import { ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import { uiStyles } from '@/corvane/kit/ui/styles';
import { AddOpportunityModal } from '@/corvane/records/opportunities/add-opportunity-modal';
import { stageName, type Opportunity } from '@/corvane/records/opportunities/opportunity';

import { OpportunityBoard } from './opportunity-board';
import { PipelineSettingsModal } from './pipeline-settings-modal';
import { PipelineSwitch } from './pipeline-switch';
import { stagesToMoveTo } from '../stages';
import { useBoard } from './use-board';

type Panel = 'new opportunity' | 'pipelines' | 'settings';

export function OpportunitiesScreen() {
  const board = useBoard();
  const { pipelines, all, shown } = board;
  const [search, setSearch] = useState('');
  const [panel, setPanel] = useState<Panel | null>(null);
  const [moving, setMoving] = useState<Opportunity | null>(null);
  const close = () => setPanel(null);

  if (!pipelines.data) {
    return (
      <Screen>
        <Header title="Opportunities" />
        {pipelines.error === null ? (
          <Loading label="Loading pipelines…" />
        ) : (
          <ErrorView message={pipelines.error} onRetry={() => pipelines.refetch()} />
        )}
      </Screen>
    );
  }
  return (
    <Screen>
      <Header
        title="Opportunities"
        right={
          all.length > 0 && (
            <Pressable
              role="button"
              hitSlop={6}
              style={({ pressed }) => [styles.pipeline, pressed && uiStyles.pressed]}
              onPress={() => setPanel('pipelines')}
            >
              <Text style={styles.pipelineName} numberOfLines={1}>
                {shown?.name || 'Pipeline'}
              </Text>
              <Icon name="chevron-down" size={16} color={colors.textSecondary} />
            </Pressable>
          )
        }
      />
      <View style={styles.controls}>
        <View style={styles.search}>
          <SearchBar value={search} onChangeText={setSearch} placeholder="Search opportunities…" />
        </View>
        <IconButton
          icon="add"
          label="Add opportunity"
          circled
          onPress={() => setPanel('new opportunity')}
        />
      </View>
      <OpportunityBoard board={board} search={search} onMove={setMoving} />

      <SelectSheet
        visible={moving !== null}
        title="Move to stage"
        options={stagesToMoveTo(moving?.pipeline_stage_id, all, shown).map((stage) => ({
          id: stage.id,
          label: stageName(stage),
        }))}
        selectedId={moving?.pipeline_stage_id}
        onClose={() => setMoving(null)}
        onSelect={(stageId) => {
          setMoving(null);
          if (moving) board.move(moving, stageId);
        }}
      />
      <PipelineSwitch
        visible={panel === 'pipelines'}
        pipelines={all}
        shownId={shown?.id}
        onPick={(id) => {
          board.showPipeline(id);
          close();
        }}
        onManage={() => setPanel('settings')}
        onClose={close}
      />
      <PipelineSettingsModal visible={panel === 'settings'} pipelines={all} onClose={close} />
      <AddOpportunityModal
        visible={panel === 'new opportunity'}
        pipelines={all}
        onClose={close}
        onCreated={close}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  pipeline: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    // Limit the pipeline button's width, so that the screen's title fits on a narrow phone.
    maxWidth: '33%',
    minHeight: 36,
    paddingHorizontal: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  pipelineName: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 13,
    lineHeight: 19,
    color: colors.text,
  },
  controls: { flexDirection: 'row', alignItems: 'flex-start', paddingRight: spacing.lg },
  search: { flex: 1 },
});
