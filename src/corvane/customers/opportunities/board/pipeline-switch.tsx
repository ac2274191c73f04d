/*
 * Lists the pipelines in a bottom sheet, marks the one on the board and ends with a row that leads
 * to their management. It holds no state: taps go out through onPick and onManage, and the caller
 * decides through visible when the sheet closes.
 */
import { StyleSheet, Text, View } from 'react-native';

import { counted } from '@/corvane/kit/format/words';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import type { Pipeline } from '@/corvane/records/opportunities/opportunity';

import { activeStages } from '../stages';

type Props = {
  visible: boolean;
  pipelines: Pipeline[];
  /**
   * If undefined, as before a pipeline has been determined, no row is marked.
   */
  shownId: number | undefined;
  onPick: (id: number) => void;
  onManage: () => void;
  onClose: () => void;
};

/** A sheet to select the pipeline that the board shows. */
export function PipelineSwitch(props: Props) {
  // The subtitle counts the stages that activeStages returns, the same selection the board offers
  // as chips. A pipeline with no name or an empty one is titled by its id, for example "Pipeline
  // #7".
  const { visible, pipelines, shownId, onPick, onManage, onClose } = props;
  return (
    <BottomSheet
      visible={visible}
      title="Switch pipeline"
      maxHeight={0.7}
      closesOnTapOutside
      onClose={onClose}
    >
      <View>
        <Text style={[text.muted, styles.hint]}>Choose which sales pipeline to view.</Text>
        {pipelines.map((pipeline) => {
          // Decides both the colour of the branch icon and whether the end icon is a check mark or
          // an empty circle.
          const shown = pipeline.id === shownId;
          return (
            <PickRow
              key={pipeline.id}
              picture={
                <View style={uiStyles.optionIcon}>
                  <Icon
                    name="git-branch"
                    size={18}
                    color={shown ? colors.brand : colors.textMuted}
                  />
                </View>
              }
              title={pipeline.name || `Pipeline #${pipeline.id}`}
              subtitle={counted(activeStages(pipeline).length, 'stage')}
              endIcon={shown ? 'checkmark-circle' : 'ellipse-outline'}
              onPress={() => onPick(pipeline.id)}
            />
          );
        })}
        <PickRow
          icon="settings"
          title="Manage pipelines"
          endIcon="chevron-forward"
          onPress={onManage}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ hint: { marginBottom: spacing.md } });
