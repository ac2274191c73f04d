/*
 * Reduces a server answer to picker options for project managers. Each row wraps a person, and
 * rows without a person, without a usable id or with another role are dropped.
 */
import { textOf } from '@/core/api/answers';
import type { PersonPictures } from '@/core/ui/image-url';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import type { SelectOption } from '@/corvane/kit/ui/select-options';

type Candidate = PersonPictures & {
  id?: number | null;
  name?: string | null;
  lastname?: string | null;
  role?: unknown;
  /**
   * May arrive as a number or as text, so it is converted before the comparison: 14 and "14" both
   * pass.
   */
  role_id?: number | string | null;
};

const PROJECT_MANAGER = 14;

/** The project managers among the people who can be assigned to an order. */
export const managerOptions = (body: unknown): SelectOption<number>[] =>
  rowsIn<{ person?: Candidate | null }>(body).flatMap(({ person }) =>
    person?.id && Number(person.role_id) === PROJECT_MANAGER ? [optionOf(person, person.id)] : [],
  );

/**
 * The id comes as a separate argument because the caller has already ruled out null, which the
 * type of `person` still allows.
 */
const optionOf = (person: Candidate, id: number): SelectOption<number> => ({
  id,
  label: fullName(person.name, person.lastname, `Person #${id}`),
  sublabel: textOf(person.role),
  avatarUrl: personAvatarUrl(person),
  avatarName: person.name,
  avatarLastname: person.lastname,
});
