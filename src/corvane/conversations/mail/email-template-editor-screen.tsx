/*
 * Decides from the route whether to create a template or edit an existing one, and runs the same
 * form for both. In the edit case the form is mounted only once the template has been found, so it
 * never starts from missing values; until then a plain screen shows the loading or missing state.
 * Saving goes through the form draft after a check of the required fields, and deleting runs as a
 * separate job that asks first. Both edit and delete work on the template that was passed in.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { SavingContext } from '@/core/ui/saving-context';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { colors, fonts } from '@/corvane/kit/theme/tokens';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { FormScroll } from '@/corvane/kit/ui/forms/form-page';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { selectTemplates, type EmailTemplate } from './email-template';
import { TemplateTest } from './template-test';
import {
  createTemplate,
  deleteTemplate,
  templateRecord,
  type TemplateFields,
} from './templates-api';
import { VariableChips } from './variable-chips';

/**
 * Starting values of a new template. Only the name is required by the type, so the other fields
 * start undefined, and the code below allows for that.
 */
const NEW: TemplateFields = { name: '' };

/** The form that creates or edits a mail template. */
export function EmailTemplateEditorScreen() {
  const isNew = useRouteTexts().id === 'new';
  // Compared strictly with `Number(one.id)`, since the server's ids may be numbers or text: a
  // template with the id "12" matches 12. Without a usable id the path is null.
  const id = useRouteId();
  // Find the template in the list of all: there is no endpoint for a single one.
  const template = useQuery(id ? 'admin/email-templates' : null, undefined, (body) =>
    selectTemplates(body).find((one) => Number(one.id) === id),
  );
  // Comes after the hooks, as React needs the same hooks to run on each render.
  if (isNew) return <Editor />;
  // Once the data is there the editor takes over the whole screen, header included, which is why
  // the RecordView's own child renders nothing.
  return template.data ? (
    <Editor template={template.data} />
  ) : (
    <Screen>
      <ScreenHeader title="Edit Template" fallbackHref="/email-templates" />
      <RecordView query={template} loading="Loading template…" missing="Template not found">
        {() => null}
      </RecordView>
    </Screen>
  );
}

function Editor({ template }: { template?: EmailTemplate }) {
  const workstation = useActiveWorkstation();
  const goBack = useGoBackFromHere('/email-templates');
  const { run } = useJobs(`email template ${template?.id}`, 'Email template');
  // The place tells drafts apart: "email template 12" for an existing one and "email template new"
  // for a new one. `record` is passed only for an existing template; without a template it is
  // undefined.
  const form = useFormDraft<TemplateFields>({
    place: `email template ${template?.id ?? 'new'}`,
    title: template ? 'Edit Template' : 'New Template',
    start: template ?? NEW,
    record: template && templateRecord(template.id, workstation),
    forgetsOnLeave: true,
    whyNot: 'Error saving template',
    // Show a failure as an alert: the Save button is at the top, far from the last edited field.
    alertTitle: 'Save failed',
    onClose: goBack,
  });
  // `field(name)` returns the props that bind a text field to the draft, and is spread into the
  // inputs below.
  const { fields, change, saving, text: field } = form;

  // A name or subject of only spaces counts as missing, and the alert ends the save before any
  // request. The trimming is just for this check: the fields themselves keep their spaces. The
  // subject may be null or undefined, hence the `?.`.
  const save = async () => {
    if (!fields.name.trim() || !fields.subject?.trim()) {
      return showAlert('Missing fields', 'Name and Subject are required.');
    }
    await form.save((written) => createTemplate(written, workstation));
  };

  // Reachable only from the block that is rendered for an existing template, so there is an id to
  // delete. The name goes along as `about`, to say which template the job concerns.
  const remove = async ({ id, name }: EmailTemplate) => {
    const isDone = await run('delete', () => deleteTemplate(id), 'Delete failed', {
      about: name,
      whyNot: 'Error deleting template',
      ask: {
        title: 'Delete template?',
        message: 'This cannot be undone.',
        action: 'Delete',
        destructive: true,
      },
    });
    // A falsy result leaves the editor open with its fields as they were.
    if (isDone) form.leave();
  };

  // Save is disabled while a save is running, so a second tap can't send the form twice. A
  // variable chip adds its placeholder at the end of the body, not at the cursor: "Hi " and
  // "{{client_name}}" give "Hi {{client_name}}". The updater form reads the current body, so two
  // quick taps both count, and a null body is treated as empty text.
  return (
    <Screen>
      <ScreenHeader
        title={form.frame.title}
        fallbackHref="/email-templates"
        right={
          <Pressable
            role="button"
            aria-busy={saving}
            disabled={saving}
            hitSlop={12}
            onPress={() => void save()}
          >
            {saving ? (
              <ActivityIndicator size="small" color={colors.brand} />
            ) : (
              <Text style={styles.save}>Save</Text>
            )}
          </Pressable>
        }
      />
      <FormScroll>
        <SavingContext value={saving}>
          <TextField label="Name" required placeholder="Template name" {...field('name')} />
          <TextField label="Subject" required placeholder="Email subject" {...field('subject')} />
          <TextField
            label="Description"
            placeholder="Internal note (optional)"
            {...field('description')}
          />
          <FormField label="Variables">
            <VariableChips
              body={fields.body ?? ''}
              onInsert={(place) => change((now) => ({ body: (now.body ?? '') + place }))}
            />
          </FormField>
          <TextField
            label="Body"
            multiline
            placeholder="Template body — supports {{variables}} and HTML"
            style={styles.body}
            {...field('body')}
          />
          {template && <TemplateTest id={template.id} onDelete={() => void remove(template)} />}
        </SavingContext>
      </FormScroll>
    </Screen>
  );
}

/**
 * A minimum rather than a fixed height, so the body field can grow with longer text.
 */
const styles = StyleSheet.create({
  save: { fontFamily: fonts.semibold, fontSize: 15, lineHeight: 22, color: colors.text },
  body: { minHeight: 220 },
});
