import { useState, type ComponentProps } from 'react';
import { Text, View } from 'react-native';

import { PdfView } from '@/core/pdf/pdf-view';
import { colors } from '@/corvane/kit/theme/tokens';
import { uiStyles } from '@/corvane/kit/ui/styles';

type Props = Pick<ComponentProps<typeof PdfView>, 'pdf' | 'moves' | 'label' | 'onHeight'>;

/** Shows the pages of a PDF, or a message if the file or the PDF viewer can't be loaded. */
export function PdfPages(props: Props) {
  const [missing, setMissing] = useState(false);
  if (missing) {
    return (
      <View style={uiStyles.centred}>
        <Text style={uiStyles.centredText}>Could not load viewer</Text>
      </View>
    );
  }
  return (
    <PdfView
      {...props}
      spinnerColor={colors.brand}
      onFail={(what) => setMissing(what === 'viewer')}
    />
  );
}
