/*
 * Shows the collected pictures of a company in a grid.
 */
import { StyleSheet } from 'react-native';

import { PhotoGrid } from '@/corvane/customers/photo-grid';
import { spacing } from '@/corvane/kit/theme/tokens';
import type { Company } from '@/corvane/records/companies/company';

import { companyPhotoUrls } from './found-online';

export function PhotosTab({ company }: { company: Company }) {
  return <PhotoGrid photos={companyPhotoUrls(company)} cell={styles.cell} style={styles.grid} />;
}

/**
 * Three cells take 94.5% of the width, which leaves 5.5% for the gaps between them.
 */
const styles = StyleSheet.create({
  grid: { paddingHorizontal: spacing.lg, paddingTop: spacing.sm },
  cell: { width: '31.5%', aspectRatio: 1 },
});
