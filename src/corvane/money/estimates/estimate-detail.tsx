import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { OddAnswer } from '@/core/api/answers';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { useQuery } from '@/corvane/kit/data/use-query';
import { spacing } from '@/corvane/kit/theme/tokens';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { wholeName } from '@/corvane/money/contact-texts';
import { SendEstimateModal } from '@/corvane/money/send-document-sheet';
import { CompanyCardLinked } from '@/corvane/records/companies/company-card-linked';
import type { Estimate } from '@/corvane/records/estimates/estimate';
import { PdfPreview } from '@/corvane/records/files/pdf-preview';

import { ContactCardLinked } from './contact-card-linked';
import { EstimateActions } from './estimate-actions';
import { earlierVersions, estimatePath, getEstimatePdfUrl, sendEstimate } from './estimates-api';
import { PreviousVersions } from './previous-versions';
import { whyNot } from './why-not';

/** Whom an estimate is for, its PDF, and what can be done about it at the foot. */
export function EstimateDetail({ estimate }: { estimate: Estimate }) {
  const { id, client, company, company_name } = estimate;
  const clientEmail = client?.user?.email || null;
  const pdf = useFetched(['estimate pdf', id], () => findPdf(id), '');
  const versions = useQuery(`${estimatePath(id)}/pdf-versions`, undefined, earlierVersions);
  const [previewed, setPreviewed] = useState<string | null>(null);
  const [sending, setSending] = useState(false);
  const { busy, run } = useOneAtATime();

  const send: Parameters<typeof SendEstimateModal>[0]['onSubmit'] = (recipients) =>
    run(async () => {
      try {
        const said = await sendEstimate(estimate, recipients);
        setSending(false);
        showAlert('Sent', said);
      } catch (failure) {
        showAlert(...whyNot('send', failure, 'Could not send the estimate.'));
      }
    });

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
          url={previewed ?? pdf.data}
          loading={pdf.waiting || pdf.refreshing}
          style={styles.pdf}
          onRetry={pdf.refetch}
          onSend={() => setSending(true)}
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
      <EstimateActions estimate={estimate} clientEmail={clientEmail} />
      <SendEstimateModal
        visible={sending}
        clientEmail={clientEmail}
        busy={busy}
        onClose={() => setSending(false)}
        onSubmit={send}
      />
    </>
  );
}

/** What was found before stays where it can't be found again. */
async function findPdf(id: number): Promise<string> {
  const url = await getEstimatePdfUrl(id);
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
