/*
 * Lays out the form for an opportunity's own data. Values are read from the draft in
 * `form.fields`, and edits go back into that draft. The pipeline, its stages and the status are
 * worked out again from the draft on each render. Pipeline and stage are changed together in one
 * `change` call, which keeps the draft from pairing a stage with another pipeline.
 */
import { Card } from '@/corvane/kit/ui/card';
import { SelectField } from '@/corvane/kit/ui/forms/select-field';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import {
  SOURCES,
  stageName,
  type Opportunity,
  type Pipeline,
} from '@/corvane/records/opportunities/opportunity';

import { pipelineOf } from '../opportunity-body';
import { activeStages } from '../stages';
import { ManagerField } from './manager-field';
import type { OpportunityForm } from './opportunity-form';
import { WinProbability } from './win-probability';

/**
 * The first entry doubles as the fallback for an unknown status, so the order matters.
 */
const STATUSES = [
  { id: 'open', label: 'Open', color: '#0A84FF' },
  { id: 'won', label: 'Won', color: '#34C759' },
  { id: 'lost', label: 'Lost', color: '#FF3B30' },
  { id: 'abandoned', label: 'Abandoned', color: '#8E8E93' },
] as const;

type Props = {
  opportunity: Opportunity;
  title: string;
  pipelines: Pipeline[];
  form: OpportunityForm;
};

/** The editable fields of an opportunity. */
export function OpportunityFields({ opportunity, title, pipelines, form }: Props) {
  const { fields, change } = form;
  // Looked up from the draft, not from the saved opportunity, so the stage options follow a newly
  // chosen pipeline before it is saved.
  const pipeline = pipelineOf(fields, pipelines);
  const stages = activeStages(pipeline).map((stage) => ({
    id: stage.id,
    label: stageName(stage),
  }));
  // A missing or unknown status is shown as Open. This affects the display only; the draft keeps
  // its value until the user picks another.
  const status = STATUSES.find(({ id }) => id === fields.status) ?? STATUSES[0];

  return (
    <Card title="Opportunity">
      <TextField label="Name" placeholder="Opportunity name" {...form.text('name')} />
      <TextField
        label="Value"
        kind="money"
        value={String(fields.value ?? '')}
        onChangeText={(value) => change({ value })}
      />
      <WinProbability opportunity={opportunity} title={title} form={form} />
      <SelectField
        label="Source"
        placeholder="—"
        options={SOURCES.map((text) => ({ id: text, label: text }))}
        selectedText={fields.source}
        {...form.field('source')}
      />
      <SelectField
        label="Status"
        color={status.color}
        options={STATUSES.map(({ id, label }) => ({ id, label }))}
        value={status.id}
        selectedText={status.label}
        onChange={(id) => change({ status: id })}
      />
      <SelectField
        label="Pipeline"
        placeholder="—"
        options={pipelines.map(({ id, name }) => ({ id, label: name || `Pipeline #${id}` }))}
        value={pipeline?.id}
        onChange={(id) => {
          // The old stage belongs to the old pipeline, so it is replaced too. Choosing a pipeline
          // whose stages start with id 31 stores 31; one without stages stores null, which clears
          // the stage.
          const first = pipelines.find((one) => one.id === id)?.stages?.[0];
          change({ pipeline_id: id, pipeline_stage_id: first?.id ?? null });
        }}
      />
      <SelectField
        label="Stage"
        placeholder="—"
        options={stages}
        disabled={stages.length === 0}
        value={fields.pipeline_stage_id}
        selectedText={opportunity.pipeline_stage?.name}
        // Save the stage's pipeline, too, since another user may change it meanwhile.
        onChange={(id) => change({ pipeline_id: pipeline?.id ?? null, pipeline_stage_id: id })}
      />
      <ManagerField
        opportunity={opportunity}
        managerId={fields.project_manager_person_id ?? null}
        onChange={(id) => change({ project_manager_person_id: id })}
      />
    </Card>
  );
}
