import type { Pipeline, PipelineStage } from '@/corvane/records/opportunities/opportunity';

const LAST = 999;

const isActive = ({ status }: PipelineStage) => status == null || Number(status) !== 0;

/** The stages that opportunities can be in and be moved to, as the server has them. */
export const activeStages = (pipeline: Pipeline | undefined): PipelineStage[] =>
  (pipeline?.stages ?? []).filter(isActive);

/** The order of stages on the board. */
export function byPosition(one: PipelineStage, other: PipelineStage): number {
  return (one.position ?? LAST) - (other.position ?? LAST) || one.id - other.id;
}

/** The pipeline that the board opens with: of those for sales, else of all, the one with most stages. */
export function defaultPipelineId(pipelines: Pipeline[]): number {
  const forSales = pipelines.filter(({ name }) => name?.toLowerCase().includes('sale'));
  const length = ({ stages }: Pipeline) => stages?.length ?? 0;
  return (forSales.length > 0 ? forSales : pipelines).reduce((longest, pipeline) =>
    length(pipeline) > length(longest) ? pipeline : longest,
  ).id;
}

/** Where an opportunity can go: the stages beside its own, else those of the pipeline that is shown. */
export function stagesToMoveTo(
  stageId: number | null | undefined,
  pipelines: Pipeline[],
  shown: Pipeline | undefined,
): PipelineStage[] {
  const own = pipelines.find(({ stages }) => stages?.some(({ id }) => id === stageId));
  return activeStages(own ?? shown);
}
