/*
 * Tells the user that an operation is refused, through VTNoRecords on mobile and as text
 * elsewhere.
 */
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTText } from '@/components/kit/VTText/VTText';

const refusal = 'You are not authorized to perform this operation';

export const AccessDenied = ({ isMobile = false }: { isMobile?: boolean }) =>
  isMobile ? <VTNoRecords customMessage={refusal} /> : <VTText>{refusal}</VTText>;
