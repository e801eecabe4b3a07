import '@/core/identity/authWindow';

// One of the two is left out when the app is built.
if (process.env.EXPO_PUBLIC_SHOWROOM === '1') require('@/components/showroom/start');
else require('@/app/start/start');
