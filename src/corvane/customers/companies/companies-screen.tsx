/*
 * Shows the company list under a header with its count, and a button that opens a picker leading
 * to a company's page. The count comes up from the list, so the title reads 'Companies' until it
 * is above zero, and then for example 'Companies (12)'.
 */
import { useState } from 'react';

import { useRouter } from '@/corvane/kit/navigation/router';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { Screen } from '@/corvane/kit/ui/screen';
import { CompanyPicker } from '@/corvane/records/companies/company-picker';

import { CompaniesList } from './companies-list';

export function CompaniesScreen() {
  const router = useRouter();
  const [choosing, setChoosing] = useState(false);
  // The setter is passed down as it is. It stays the same function between renders, so the list's
  // effect doesn't rerun needlessly.
  const [total, setTotal] = useState(0);
  return (
    <Screen>
      <Header
        title={total > 0 ? `Companies (${total})` : 'Companies'}
        right={
          <IconButton icon="add" label="New company" circled onPress={() => setChoosing(true)} />
        }
      />
      <CompaniesList onCount={setTotal} />
      <CompanyPicker
        visible={choosing}
        onClose={() => setChoosing(false)}
        onSelect={({ id, name, phone }) =>
          router.push({
            pathname: '/companies/[id]',
            params: { id: String(id), name: name ?? '', phone: phone ?? '' },
          })
        }
      />
    </Screen>
  );
}
