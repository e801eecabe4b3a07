import { VTNoRecords } from '@/components/component';
import { VTText } from '@/components/core';

const refusal = 'You are not authorized to perform this operation';

export const AccessDenied = ({ isMobile = false }: { isMobile?: boolean }) =>
  isMobile ? <VTNoRecords customMessage={refusal} /> : <VTText>{refusal}</VTText>;
