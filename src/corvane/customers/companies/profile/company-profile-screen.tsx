/*
 * Shows one company, going from a route id to a tabbed profile. The id check comes first, then the
 * company query with its loading, error and fallback cases, and only a usable company reaches the
 * tabs. One form object is created above the tabs and handed to the header, the error lines and
 * the editor, so all of them read the same draft and save status. While the record says its
 * enrichment is processing, the query is repeated until a later answer says otherwise.
 */
import { useState, type ReactNode } from 'react';

import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { Flooring } from '@/corvane/customers/scans/flooring';
import { useWhileInFront } from '@/corvane/kit/navigation/use-while-in-front';
import { SaveIndicator } from '@/corvane/kit/ui/forms/save-indicator';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordTabs, useRecordTab } from '@/corvane/kit/ui/record-tabs';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { ErrorView, Loading } from '@/corvane/kit/ui/state-views';
import type { Company, CompanyLocation } from '@/corvane/records/companies/company';
import { useCompany } from '@/corvane/records/companies/use-linked-company';

import { CompanyContactsTab } from './contacts/company-contacts-tab';
import { EditForm, UnsavedLines } from './edit-form';
import { EmptyState } from './empty-state';
import { HeroHeader } from './hero-header';
import { LocationTab } from './location-tab';
import { AiProfileTab } from './online/ai-profile-tab';
import { companyPhotoUrls, hasReviews } from './online/found-online';
import { PhotosTab } from './online/photos-tab';
import { ReviewsTab } from './online/reviews-tab';
import { OrinWorkingBanner } from './orin-working-banner';
import { useCompanyForm } from './use-company-form';

export function CompanyProfileScreen() {
  const id = useRouteId();
  // An id of 0 counts as missing, like no id at all.
  if (!id) return <NotFound title="Company" message={NOT_FOUND} fallbackHref="/companies" />;
  // The key remounts the profile when the route moves to another company, so the form, the editing
  // switch and the other state of the previous one are dropped.
  return <CompanyProfile key={id} companyId={id} />;
}

const NOT_FOUND = 'Company not found';

/**
 * The loading, error and loaded states share this frame, so the header with its way back is there
 * in each of them.
 */
function Shell({ right, children }: { right?: ReactNode; children: ReactNode }) {
  return (
    <Screen>
      <ScreenHeader title="Company" fallbackHref="/companies" right={right} />
      {children}
    </Screen>
  );
}

const REREAD_MS = 8000;

/** The profile of a company, which is loaded together with its locations. */
function CompanyProfile({ companyId }: { companyId: number }) {
  const { locationId, name, phone } = useRouteTexts();
  const query = useCompany(companyId, name);
  const { sites = [], company: read } = query.data ?? {};
  // The route holds text, so ids are compared as strings: locationId "12" matches a site with id
  // 12. Without a match the first site is used, and a company without sites gives null.
  const site = sites.find(({ id }) => String(id) === locationId) ?? sites[0] ?? null;
  // If the company isn't found, fall back to the route's name and phone. Empty params count as
  // missing.
  const said = { name: name || undefined, phone: phone || undefined };
  const company: Company | null = read ?? (name || phone ? { id: companyId, ...said } : null);

  const isGathering = company?.prospecting_detail?.enrichment_status === 'processing';
  useWhileInFront(isGathering, () => query.refetch(true), REREAD_MS);

  if (query.waiting) {
    return (
      <Shell>
        <Loading label="Loading company…" />
      </Shell>
    );
  }
  if (!company) {
    // Not finding the company is also reported as an error by the query, but it gets the fixed
    // text instead of the query's own message. The non-null assertion below holds because failed
    // already requires an error.
    const failed = query.error !== null && !query.notFound;
    return (
      <Shell>
        <ErrorView message={failed ? query.error! : NOT_FOUND} onRetry={() => query.refetch()} />
      </Shell>
    );
  }
  // An error no longer blocks the page once there is a company to show. It becomes a retry line
  // above the tabs, hidden while a refresh is running.
  return (
    <ShownCompany
      company={company}
      site={site}
      isGathering={isGathering}
      notice={
        query.error !== null &&
        !query.refreshing && <RetryLine message={query.error} onRetry={() => query.refetch()} />
      }
    />
  );
}

/**
 * The keys are the ones that select an entry of content in ShownCompany, so a new tab needs an
 * entry there too.
 */
const PROFILE_TABS = [
  { key: 'locations', label: 'Location', icon: 'location-outline' },
  { key: 'contacts', label: 'Contacts', icon: 'people-outline' },
  { key: 'photos', label: 'Photos', icon: 'image-outline' },
  { key: 'reviews', label: 'Reviews', icon: 'star-outline' },
  { key: 'ai-profile', label: 'AI Profile', icon: 'sparkles-outline' },
  { key: 'floor-plan', label: '3D Plan', icon: 'cube-outline' },
] as const;

type Props = {
  company: Company;
  site: CompanyLocation | null;
  isGathering: boolean;
  notice: ReactNode;
};

function ShownCompany({ company, site, isGathering, notice }: Props) {
  const [tab, setTab] = useRecordTab(PROFILE_TABS, useRouteTexts().tab);
  const [editing, setEditing] = useState(false);
  // Held here and not in EditForm, so that the draft and a failed save outlive closing the editor.
  const form = useCompanyForm(company, site);
  // The empty object lets the tabs below read details without a null check when nothing was
  // gathered.
  const found = company.prospecting_detail ?? {};
  // An element is made for each tab on every render, but just the one picked by content[tab] is
  // mounted, so the others don't run their hooks or requests.
  const content = {
    locations: <LocationTab site={site} />,
    contacts: <CompanyContactsTab companyId={company.id} companyName={company.name} />,
    photos: companyPhotoUrls(company).length ? (
      <PhotosTab company={company} />
    ) : (
      <EmptyState
        icon="image-outline"
        title="No photos yet"
        text="Upload photos of the location, storefront, interior, and more."
      />
    ),
    reviews: hasReviews(found) ? (
      <ReviewsTab pd={found} />
    ) : (
      <EmptyState
        icon="star-outline"
        title="No reviews loaded"
        text="Reviews from Google, Yelp, and Facebook will appear here."
      />
    ),
    'ai-profile': (
      <AiProfileTab
        pd={found}
        website={found.website}
        companyId={company.id}
        companyName={company.name}
      />
    ),
    'floor-plan': <Flooring companyId={company.id} />,
  };
  // The location's status shows only when the company has none, as ?? takes the first that isn't
  // null or undefined. While editing, this indicator and the error lines are left out because
  // EditForm shows its own.
  return (
    <Shell right={!editing && <SaveIndicator status={form.company.status ?? form.site.status} />}>
      <RecordTabs
        tabs={PROFILE_TABS}
        activeKey={tab}
        onChange={setTab}
        head={
          <>
            {notice}
            {!editing && <UnsavedLines form={form} />}
            <HeroHeader form={form} site={site} onEdit={() => setEditing(!editing)} />
            {isGathering && <OrinWorkingBanner />}
            {editing && <EditForm form={form} hasSite={!!site} onClose={() => setEditing(false)} />}
          </>
        }
      >
        {content[tab]}
      </RecordTabs>
    </Shell>
  );
}
