import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import library from '@/assets/pages/pdfjs-dist.html';
import { readPageLibrary } from '@/core/device/page-library';
import { PageView } from '@/core/device/page-view';
import { queryClient } from '@/core/query/query-client';
import { useQuery } from '@/core/query/use-query';

import { pdfPage } from './pdf-page';

type Props = {
  /** The file as base64 text. */
  pdf: string;
  /** Whether the PDF can be scrolled and zoomed. True by default. */
  moves?: boolean;
  /** Called with the height of the pages drawn so far, in dp. */
  onHeight?: (height: number) => void;
  /**
   * Called if the PDF can't be drawn completely ("file"), or if the viewer itself fails to load
   * ("viewer").
   */
  onFail?: (missing: 'file' | 'viewer') => void;
  /** The label for screen readers. */
  label: string;
  spinnerColor?: string;
  style?: StyleProp<ViewStyle>;
};

/** Shows a PDF. It is drawn by a sandboxed HTML page without network access. */
export function PdfView(props: Props) {
  const { pdf, moves = true, onHeight, onFail, label, spinnerColor, style } = props;
  const [drawn, setDrawn] = useState(false);
  const viewer = useQuery(viewerQuery, queryClient);
  const page = viewer.data && pdfPage(viewer.data, pdf, moves);

  const fail = useEffectEvent(() => onFail?.(viewer.isError ? 'viewer' : 'file'));
  const impossible = viewer.isError || page === null;
  useEffect(() => {
    if (impossible) fail();
  }, [impossible]);

  const hear = (text: string) => {
    setDrawn(true);
    const height = Number(text);
    if (text === 'error') onFail?.('file');
    else if (Number.isFinite(height) && height > 0) onHeight?.(height);
  };

  return (
    <View style={[styles.box, style]}>
      {!!page && (
        <PageView
          html={page}
          onMessage={hear}
          onFail={() => onFail?.('viewer')}
          scrolls={moves}
          incognito
          label={label}
        />
      )}
      {!drawn && !impossible && (
        <View style={styles.waiting}>
          <ActivityIndicator size="large" color={spinnerColor} />
        </View>
      )}
    </View>
  );
}

/** The query for the PDF library, which ships with the app. */
const viewerQuery = {
  queryKey: ['pdf'],
  queryFn: () => readPageLibrary(library),
  staleTime: 'static',
  networkMode: 'always',
} as const;

const styles = StyleSheet.create({
  box: { flexGrow: 1, flexShrink: 1 },
  waiting: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
