/*
 * Shows the form for a new opportunity and sends it once a contact, a name and a company are
 * there. The values live in the draft of `useFormDraft`, while local state holds only which picker
 * is open and which gap the user was last told about. The pipeline and stage are worked out anew
 * on each render from the user's choice and the pipelines on offer. Submitting either points to
 * the first gap or passes the request to the draft's `save`, which is also given the call that
 * reports the new name to the caller.
 */
import { useState } from 'react';

import { plainAmount } from '@/core/format/typed-amount';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { fullName } from '@/corvane/kit/format/names';
import { FieldButton } from '@/corvane/kit/ui/forms/field-button';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { SelectField } from '@/corvane/kit/ui/forms/select-field';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import { CompanyPicker } from '@/corvane/records/companies/company-picker';
import type { Contact } from '@/corvane/records/contacts/contact';

import { createOpportunity } from './create-opportunity';
import { SOURCES, stageName, type Pipeline } from './opportunity';
import { placeOfOpportunity } from './opportunity-place';

/**
 * The keys are the values that `missing` can take besides null, so each gap finds its message
 * directly.
 */
const COMPLAINTS = {
  contact: 'Please select a contact',
  name: 'Name is required',
  company: 'Select or create a company for this opportunity',
};

/**
 * Taken from the function's result, so the form's type follows any change there.
 */
type OpportunityPlace = ReturnType<typeof placeOfOpportunity>;
type ChosenCompany = { id: number; name?: string | null };

type Props = {
  visible: boolean;
  pipelines: Pipeline[];
  prefillContactId?: number | null;
  /** The contact's name to show until the contacts have loaded. */
  prefillContactName?: string | null;
  /**
   * Its name, if it has one, also becomes the opportunity's starting name.
   */
  prefillCompany?: ChosenCompany | null;
  prefillSource?: string | null;
  onClose: () => void;
  /** Called once the opportunity is saved. The caller has to close the form. */
  onCreated: (name: string) => void;
};

/**
 * Hiding the modal unmounts the form, and the key mounts a new one when the prefilled contact
 * changes. Either way an open picker or an old complaint doesn't carry over.
 */
export function AddOpportunityModal({ visible, ...props }: Props) {
  return visible && <OpportunityForm key={props.prefillContactId} {...props} />;
}

function OpportunityForm(props: Omit<Props, 'visible'>) {
  const { pipelines, prefillContactName, prefillCompany, prefillSource, onClose, onCreated } =
    props;
  const { prefillContactId: id } = props;
  // Only a positive, finite number counts as a contact. With 0, NaN or nothing the form starts
  // without one, and its `place` text carries no id.
  const prefilled = typeof id === 'number' && Number.isFinite(id) && id > 0 ? id : null;
  const form = useFormDraft({
    place: `new opportunity ${prefilled ?? ''}`,
    title: 'New Opportunity',
    start: {
      contactId: prefilled,
      company: prefillCompany ?? null,
      name: prefillCompany?.name ?? '',
      source: prefillSource ?? '',
      value: '',
      place: null as OpportunityPlace | null,
    },
    whyNot: 'Failed to create opportunity',
    onClose,
  });
  const { contactId, company, name, source, value } = form.fields;
  // The draft's `place` stays null until the user picks one, so the default still follows
  // pipelines that arrive after the form has opened. A chosen pipeline that is no longer offered
  // gives way to the default, but an empty list leaves the choice alone.
  const place = placeOfOpportunity(pipelines, form.fields.place);

  const contacts = useQuery('admin/contacts/active', undefined, listOf<Contact>);
  // Ids become numbers because the lookup below compares with `===`: an id of "12" would otherwise
  // not match the contact 12.
  const people = (contacts.data ?? []).map((contact) => ({
    id: Number(contact.id),
    label: fullName(contact.name, contact.lastname, `Contact #${contact.id}`),
    sublabel: contact.user?.email || contact.email,
  }));
  // Undefined while the contacts load or if the contact isn't among them. The field then shows the
  // prefilled name instead.
  const contactName = people.find(({ id }) => id === contactId)?.label;

  // Names only the first gap, in the order contact, name, company. A name of nothing but spaces
  // counts as missing.
  const missing = !contactId ? 'contact' : !name.trim() ? 'name' : !company ? 'company' : null;
  // The gap found at the last submit. If that was the name, typing one moves `missing` on to the
  // company or null, so the message goes and no other appears before the next submit.
  const [told, setTold] = useState<typeof missing>(null);
  // The picker that is open. "name" has no picker, so a submit without a name shows its message
  // and opens nothing.
  const [open, setOpen] = useState<typeof missing>(null);
  const shut = () => setOpen(null);

  const handleSubmit = async () => {
    setTold(missing);
    // Tests the same three gaps as `missing`, but on the values themselves, so that TypeScript
    // knows below that the contact and company aren't null. It also opens the picker for the gap.
    if (!contactId || !name.trim() || !company) return setOpen(missing);
    // An empty value is sent as 0 and an empty source as null.
    const create = () =>
      createOpportunity({
        person_id: contactId,
        name: name.trim(),
        value: plainAmount(value) || 0,
        source: source || null,
        pipeline_id: place.pipelineId,
        pipeline_stage_id: place.stageId,
        company_id: company.id,
      });
    await form.save(create, () => onCreated(name.trim()));
  };

  // The validation message disappears as soon as its field is filled in.
  const complaint = told && told === missing ? COMPLAINTS[told] : null;
  // `error` and `onSave` come after the spread frame, so a complaint about a gap takes precedence
  // over a failed save. Choosing a company also fills in a blank name, while a name already typed
  // stays.
  return (
    <FormSheet
      {...form.frame}
      withCancel
      saveLabel="Create Opportunity"
      error={complaint ?? form.frame.error}
      onSave={handleSubmit}
    >
      <FormField label="Contact" required>
        <FieldButton
          label="Contact"
          text={contactName ?? (contactId ? prefillContactName : null)}
          placeholder="Select a contact"
          onPress={() => setOpen('contact')}
        />
      </FormField>
      <FormField label="Company" required>
        <FieldButton
          label="Company"
          text={company?.name}
          placeholder="Select or create a company"
          onPress={() => setOpen('company')}
        />
      </FormField>
      <TextField
        label="Name"
        required
        placeholder="e.g. Restaurant Renovation"
        {...form.text('name')}
      />
      <SelectField
        label="Source"
        title="Select source"
        placeholder="Select source"
        options={SOURCES.map((text) => ({ id: text, label: text }))}
        selectedText={source}
        {...form.field('source')}
      />
      <TextField label="Value" kind="money" {...form.text('value')} />
      <PlaceFields
        pipelines={pipelines}
        place={place}
        onChange={(chosen) => form.change({ place: chosen })}
      />

      <SelectSheet
        visible={open === 'contact'}
        title="Select contact"
        leadingIcon="person-outline"
        options={people}
        selectedId={contactId}
        loading={contacts.waiting}
        error={contacts.error}
        onRetry={contacts.refetch}
        onClose={shut}
        onSelect={(id) => {
          shut();
          // Changes the contact alone: a company or name already in the form is kept.
          form.change({ contactId: id });
        }}
      />
      <CompanyPicker
        visible={open === 'company'}
        onClose={shut}
        onSelect={({ id, name: companyName }) =>
          form.change({
            company: { id, name: companyName },
            ...(!name.trim() && { name: companyName ?? '' }),
          })
        }
      />
    </FormSheet>
  );
}

type PlaceProps = {
  pipelines: Pipeline[];
  place: OpportunityPlace;
  onChange: (place: OpportunityPlace) => void;
};

/** The fields for the pipeline and stage of a new opportunity. */
function PlaceFields({ pipelines, place: { pipelineId, stageId }, onChange }: PlaceProps) {
  // An unknown or null pipeline has no stages, which leaves the stage field without options.
  const stagesOf = (pipeline: typeof pipelineId) =>
    pipelines.find(({ id }) => id === pipeline)?.stages ?? [];
  // Both fields report the pair as a whole. A new pipeline brings its own first stage, or null if
  // it has none, because the old stage belongs to the pipeline just left.
  return (
    <>
      <SelectField
        label="Pipeline"
        title="Select pipeline"
        placeholder="Select pipeline"
        options={pipelines.map(({ id, name }) => ({ id, label: name || `Pipeline #${id}` }))}
        value={pipelineId}
        onChange={(id) => onChange({ pipelineId: id, stageId: stagesOf(id)[0]?.id ?? null })}
      />
      <SelectField
        label="Stage"
        title="Select stage"
        placeholder="Select stage"
        options={stagesOf(pipelineId).map((stage) => ({ id: stage.id, label: stageName(stage) }))}
        value={stageId}
        onChange={(id) => onChange({ pipelineId, stageId: id })}
      />
    </>
  );
}
