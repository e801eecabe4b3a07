// A document in full size, with its download.
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { onPDFDownloadPress } from '@/components/kit/Chat/pdfActions';
import type { PDFData } from '@/components/kit/Chat/types';
import { AppBarRightIconButton } from '@/components/kit/AppBarRightButton/AppBarRightIconButton';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import { toast } from '@/core/feedback/toasts';
import { useAppDispatch } from '@/core/store';
import { extractPDFName } from '@/core/utils/urls';
import { VTPDFViewer } from './VTPDFViewer';

export type PDFViewerParams = { currentMessagePDFData?: PDFData; subtitle?: string };
export type PDFViewerScreenProps = { route: { params?: PDFViewerParams }; navigation: { goBack: () => void } };

const DownloadButton = ({ pdf }: { pdf: PDFData }) => {
  const [disabled, setDisabled] = useState(false);
  const dispatch = useAppDispatch();
  return (
    <VTView>
      <VTView style={disabled && styles.disabled}>
        <AppBarRightIconButton
          source={pictures.downloading}
          imageStyleModifier={[commonStyles.headerDownloadBtnImg, styles.picture]}
          disabled={disabled}
          onPress={() => void onPDFDownloadPress(dispatch, setDisabled, pdf)}
          testID="FEATURES/PDF_VIEWER/BTN_DOWNLOAD"
        />
      </VTView>
      {disabled ? <VTSpinner size={40} color={Colors.tertiary} style={styles.spinner} /> : null}
    </VTView>
  );
};

export const PDFViewerScreen = ({ route, navigation }: PDFViewerScreenProps) => {
  const { currentMessagePDFData: pdf, subtitle } = route.params ?? {};
  const link = pdf?.downloadLink;
  const dispatch = useAppDispatch();
  // A name made of the time must not change with each drawing.
  const [title] = useState(() => pdf?.downloadFileName ?? extractPDFName(link ?? ''));
  useEffect(() => {
    if (link) return;
    dispatch(toast({ title: 'Error', message: 'Unable to open PDF preview, invalid PDF URL.', kind: 'error' }));
    navigation.goBack();
  }, [link, dispatch, navigation]);

  if (!pdf || !link) return null;
  return (
    <VTSafeAreaView style={styles.fill}>
      <VTHeader
        navTitle={title}
        navigation={navigation}
        subtitle={{ text: subtitle }}
        testID="FEATURES/PDF_VIEWER/BTN_BACK"
      >
        <DownloadButton pdf={pdf} />
      </VTHeader>
      <VTPDFViewer pdfURL={link} />
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  disabled: { opacity: 0.3 },
  picture: { tintColor: Colors.background },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
