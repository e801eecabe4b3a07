export type OperationStatus = 'INIT' | 'PROGRESS' | 'SUCCESS' | 'ERROR';
