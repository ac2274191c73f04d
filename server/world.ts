import * as modules from './modules';

type Modules = typeof modules;
type Part = { [Name in keyof Modules]: ReturnType<Modules[Name]['seed']> }[keyof Modules];
type All<Union> = (Union extends unknown ? (part: Union) => void : never) extends (
  all: infer Whole,
) => void
  ? Whole
  : never;

/** Everything the stand-in server knows: what the modules seed, put together. */
export type World = All<Part>;

export function createWorld(): World {
  return Object.assign({}, ...Object.values(modules).map(({ seed }) => seed()));
}
