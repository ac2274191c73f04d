import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { SavingContext } from '@/core/ui/saving-context';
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
import { deleteTemplate, saveTemplate } from './templates-api';
import { VariableChips } from './variable-chips';

/** Writes a new mail template, or changes one. */
export function EmailTemplateEditorScreen() {
  const isNew = useRouteTexts().id === 'new';
  const id = useRouteId();
  // No request reads a single one.
  const template = useQuery(id ? 'admin/email-templates' : null, undefined, (body) =>
    selectTemplates(body).find((one) => Number(one.id) === id),
  );
  if (isNew) return <Editor />;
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
  const id = template?.id;
  const workstation_id = useActiveWorkstation();
  const goBack = useGoBackFromHere('/email-templates');
  const form = useFormDraft({
    place: `email template ${id ?? 'new'}`,
    title: template ? 'Edit Template' : 'New Template',
    start: {
      name: template?.name ?? '',
      subject: template?.subject ?? '',
      description: template?.description ?? '',
      body: template?.body ?? '',
    },
    whyNot: (failure) => errorMessage(failure, 'Error saving template'),
    onClose: goBack,
  });
  const { fields, change, saving, text: field } = form;

  const save = async () => {
    const name = fields.name.trim();
    const subject = fields.subject.trim();
    if (!name || !subject) return showAlert('Missing fields', 'Name and Subject are required.');
    const description = fields.description.trim() || null;
    const body = { name, subject, body: fields.body, description, workstation_id };
    const { failure } = await form.save(() => saveTemplate(id, body));
    // The button stands at the top, and what was typed last far below.
    if (failure && form.isShown()) {
      showAlert('Save failed', errorMessage(failure, 'Error saving template'));
    }
  };

  const remove = async () => {
    const sure = await askToConfirm({
      title: 'Delete template?',
      message: 'This cannot be undone.',
      action: 'Delete',
      cancel: 'Cancel',
      destructive: true,
    });
    if (!sure) return;
    try {
      await deleteTemplate(id!);
      form.leave();
    } catch (failure) {
      showAlert('Delete failed', errorMessage(failure, 'Error deleting template'));
    }
  };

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
              body={fields.body}
              onInsert={(place) => change((now) => ({ body: now.body + place }))}
            />
          </FormField>
          <TextField
            label="Body"
            multiline
            placeholder="Template body — supports {{variables}} and HTML"
            style={styles.body}
            {...field('body')}
          />
          {template && <TemplateTest id={template.id} onDelete={() => void remove()} />}
        </SavingContext>
      </FormScroll>
    </Screen>
  );
}

const styles = StyleSheet.create({
  save: { fontFamily: fonts.semibold, fontSize: 15, color: colors.text },
  body: { minHeight: 220 },
});
