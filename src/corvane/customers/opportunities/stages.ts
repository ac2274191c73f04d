import type { Pipeline, PipelineStage } from '@/corvane/records/opportunities/opportunity';

const LAST = 999;

const isActive = ({ status }: PipelineStage) => status == null || Number(status) !== 0;

/** The active stages of a pipeline, in the server's order. */
export const activeStages = (pipeline: Pipeline | undefined): PipelineStage[] =>
  (pipeline?.stages ?? []).filter(isActive);

/** Compares two stages by their position on the board. */
export function byPosition(one: PipelineStage, other: PipelineStage): number {
  return (one.position ?? LAST) - (other.position ?? LAST) || one.id - other.id;
}

/** The default pipeline: the one with the most stages, among sales pipelines if there are any. */
export function defaultPipelineId(pipelines: Pipeline[]): number {
  const forSales = pipelines.filter(({ name }) => name?.toLowerCase().includes('sale'));
  const length = ({ stages }: Pipeline) => stages?.length ?? 0;
  return (forSales.length > 0 ? forSales : pipelines).reduce((longest, pipeline) =>
    length(pipeline) > length(longest) ? pipeline : longest,
  ).id;
}

/**
 * The stages that an opportunity can move to: those of its own pipeline, or of the `shown` pipeline
 * if its own is unknown.
 */
export function stagesToMoveTo(
  stageId: number | null | undefined,
  pipelines: Pipeline[],
  shown: Pipeline | undefined,
): PipelineStage[] {
  const own = pipelines.find(({ stages }) => stages?.some(({ id }) => id === stageId));
  return activeStages(own ?? shown);
}
