/*
 * Lays out an estimate's company, contact and PDF, and owns the state its parts share. `previewed`
 * links the version list to the PDF preview, and `sendingFrom` links the two places that can open
 * the send sheet. Submitting that sheet runs `send`, which performs the job, closes the sheet and
 * then confirms. The toast is created here and handed to the action bar, which displays it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { OddAnswer } from '@/core/api/answers';
import { showAlert } from '@/core/device/dialogs';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { useQuery } from '@/corvane/kit/data/use-query';
import { spacing } from '@/corvane/kit/theme/tokens';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { useToast } from '@/corvane/kit/ui/toast';
import { wholeName } from '@/corvane/money/contact-texts';
import { SendEstimateModal, type SendRecipients } from '@/corvane/money/send-document-sheet';
import { CompanyCardLinked } from '@/corvane/records/companies/company-card-linked';
import type { Estimate } from '@/corvane/records/estimates/estimate';
import { PdfPreview } from '@/corvane/records/files/pdf-preview';

import { ContactCardLinked } from './contact-card-linked';
import { EstimateActions } from './estimate-actions';
import { earlierVersions, estimatePath, getEstimatePdfUrl, takeStep } from './estimates-api';
import { PreviousVersions } from './previous-versions';
import { useEstimateJobs } from './use-estimate-jobs';

/** An estimate's company, contact and PDF, with the action buttons below. */
export function EstimateDetail({ estimate }: { estimate: Estimate }) {
  const { id, client, company, company_name } = estimate;
  // Turns an empty email into null too, so the children have a single value for a client without
  // an address.
  const clientEmail = client?.user?.email || null;
  const pdf = useFetched(['estimate pdf', id], () => findPdf(id), '');
  const versions = useQuery(`${estimatePath(id)}/pdf-versions`, undefined, earlierVersions);
  const [previewed, setPreviewed] = useState<number | null>(null);
  // Only the id is kept in state and the version is looked up on each render. If the id is null or
  // no longer in the list, `earlier` is undefined and the preview falls back to the current PDF.
  const earlier = versions.data?.find((version) => version.id === previewed);
  // Holds both whether the send sheet is open and where it was opened from. Null means closed.
  const [sendingFrom, setSendingFrom] = useState<'bar' | 'preview' | null>(null);
  // Uses the same job key as the call in `EstimateActions`, where the bar's Send button reads
  // `running` as well.
  const { running, perform } = useEstimateJobs(estimate);
  const { toast, showToast } = useToast();

  const send = async (to: SendRecipients) => {
    // After a failure or a declined job the sheet stays open, since `sendingFrom` is left as it
    // is, and the user can submit again.
    if (!(await perform('send', () => takeStep(estimate, 'send', to)))) return;
    // This doesn't affect the check of `sendingFrom` below: the function still holds the value
    // from the render that created it, so 'preview' is recognised even though the sheet is
    // closing.
    setSendingFrom(null);
    // Counts client and admin addresses together: two client emails and one admin email give "3
    // recipient(s)".
    const count = to.client_emails.length + to.admin_emails.length;
    const said = `Estimate sent to ${count} recipient(s)`;
    // The full-screen PDF preview would hide a toast, so show an alert there.
    if (sendingFrom === 'preview') showAlert('Sent', said);
    else showToast(said);
  };

  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        {!!company?.id && (
          <>
            <Caption>Company</Caption>
            <CompanyCardLinked companyId={company.id} fallbackName={company.name || company_name} />
          </>
        )}
        {!!client?.id && (
          <>
            <Caption>Contact</Caption>
            <ContactCardLinked
              contactId={client.id}
              fallbackName={wholeName(client) || null}
              fallbackEmail={clientEmail}
              fallbackPhone={client.phone}
            />
          </>
        )}
        <Caption>Estimate PDF</Caption>
        <PdfPreview
          url={earlier?.url ?? pdf.data}
          loading={pdf.waiting || pdf.refreshing}
          style={styles.pdf}
          onRetry={pdf.refetch}
          onSend={() => setSendingFrom('preview')}
          sendLabel="Send PDF to client"
        />
        {!!versions.data?.length && (
          <PreviousVersions
            versions={versions.data}
            previewed={previewed}
            onPreview={setPreviewed}
          />
        )}
      </ScrollView>
      <EstimateActions
        estimate={estimate}
        clientEmail={clientEmail}
        toast={toast}
        showToast={showToast}
        onSend={() => setSendingFrom('bar')}
      />
      <SendEstimateModal
        visible={sendingFrom !== null}
        clientEmail={clientEmail}
        busy={running === 'send'}
        onClose={() => setSendingFrom(null)}
        onSubmit={send}
      />
    </>
  );
}

/** The URL of an estimate's PDF. Throws if there is none, so that a failed refetch keeps the cached URL. */
async function findPdf(id: number): Promise<string> {
  const url = await getEstimatePdfUrl(id);
  // Null has to become an error here, because a returned null would count as a successful result
  // and replace the URL that was fetched before.
  if (!url) throw new OddAnswer();
  return url;
}

const Caption = ({ children }: { children: string }) => (
  <View style={styles.caption}>
    <SectionTitle>{children}</SectionTitle>
  </View>
);

const styles = StyleSheet.create({
  content: { paddingBottom: spacing.xxl },
  caption: { marginHorizontal: spacing.lg, marginTop: spacing.sm, marginBottom: spacing.sm },
  pdf: { marginHorizontal: spacing.lg, marginBottom: spacing.md },
});
