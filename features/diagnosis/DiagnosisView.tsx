// What analysts and the service say of an alarm, or of the events that an analysis looks at.
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTDialogTitleStrip } from '@/components/kit/VTHeader/VTDialogTitleStrip';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTProgress } from '@/components/kit/VTProgress/VTProgress';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { deviceHeight, isTablet } from '@/components/theme/metrics';

export interface Diagnosis {
  anomaly: string;
  diagnosis: string;
  recommendation: string;
  analyst_notes: string;
  /** Null where nothing has been closed yet. */
  closure_reason: string | null;
}

interface DiagnosisViewProps {
  status: string;
  diagnoses: readonly Diagnosis[];
  /** Several are folded under their anomalies; a single one stands open. */
  isFolded: boolean;
  /** What they were made for. */
  about?: ReactNode;
}

const Fields = ({ diagnosis }: { diagnosis: Diagnosis }) => {
  const rows = [
    ['Anomaly', diagnosis.anomaly],
    ['Diagnosis / Probable Cause', diagnosis.diagnosis],
    ['Recommended Action', diagnosis.recommendation],
    ['Analyst Notes', diagnosis.analyst_notes],
    ...(diagnosis.closure_reason === null ? [] : [['Description of Closure', diagnosis.closure_reason]]),
  ];
  return rows.map(([title, value]) => (
    <VTView key={title} style={styles.field}>
      <VTText fontWeight="medium">{title}</VTText>
      <VTText>{value}</VTText>
    </VTView>
  ));
};

const toggled = (open: ReadonlySet<number>, index: number) =>
  open.has(index) ? new Set([...open].filter(other => other !== index)) : new Set([...open, index]);

const Folded = ({ diagnoses }: { diagnoses: readonly Diagnosis[] }) => {
  const [open, setOpen] = useState<ReadonlySet<number>>(new Set());
  const toggle = (index: number) => setOpen(before => toggled(before, index));
  return diagnoses.map((diagnosis, index) => (
    <VTView key={index} style={index > 0 && styles.nextSection}>
      <Pressable role="button" aria-expanded={open.has(index)} onPress={() => toggle(index)} style={styles.section}>
        <VTExpandCollapseArrow type="circle" state={open.has(index) ? 'expanded' : 'collapsed'} />
        <VTText fontWeight="semiBold" style={styles.anomaly}>
          {diagnosis.anomaly}
        </VTText>
      </Pressable>
      <VTCollapsible isOpen={open.has(index)}>
        <VTView style={styles.folded}>
          <Fields diagnosis={diagnosis} />
        </VTView>
      </VTCollapsible>
    </VTView>
  ));
};

const Content = ({ status, diagnoses, isFolded }: DiagnosisViewProps) => {
  if (status === 'INIT' || status === 'PROGRESS')
    return <VTProgress indeterminate color={Colors.tertiary} style={styles.progress} />;
  if (status === 'ERROR')
    return (
      <VTView style={styles.error}>
        <VTImage source={pictures.alert} style={styles.alert} />
        <VTText color={Colors.error}>Error fetching diagnosis details!</VTText>
      </VTView>
    );
  const [first] = diagnoses;
  return (
    <VTScrollView style={[styles.details, { maxHeight: deviceHeight * (isFolded ? 0.8 : 0.5) }]}>
      {isFolded ? <Folded diagnoses={diagnoses} /> : first && <Fields diagnosis={first} />}
      {isFolded && !first ? <VTNoRecords customMessage="No anomaly detected for this event" fontSize="h3" /> : null}
      <VTHStack style={styles.end} />
    </VTScrollView>
  );
};

export const DiagnosisView = (props: DiagnosisViewProps) => (
  <VTView style={isTablet && styles.onTablet}>
    <VTDialogTitleStrip dialogTitle="Diagnosis" />
    {props.about}
    <Content {...props} />
  </VTView>
);

const styles = StyleSheet.create({
  // Folded sections are as narrow as their titles, and the dialog with them.
  onTablet: { minWidth: 360 },
  progress: { height: 5, marginBottom: 100 },
  error: { alignItems: 'center', gap: 10, paddingVertical: 20, paddingHorizontal: 16 },
  alert: { width: 60, height: 60, resizeMode: 'contain' },
  details: { flexGrow: 0, marginHorizontal: 10 },
  field: { marginTop: 15 },
  nextSection: { borderTopWidth: 1, borderColor: Colors.borderGrey },
  section: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 44, paddingVertical: 8 },
  anomaly: { flex: 1 },
  folded: { paddingStart: 28, paddingEnd: 5, paddingBottom: 14, marginTop: -10 },
  end: { height: 20 },
});
