// What the app calls itself in texts, file names and log headers.
export const appManifest = { name: 'Veltrane Cloud Portal', version: '5.11.0' } as const;
