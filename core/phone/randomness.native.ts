// Phones' engine has no `crypto`. Packages that are written for browsers take their random numbers from there.
import { getRandomValues, randomUUID } from 'expo-crypto';

globalThis.crypto ??= { getRandomValues, randomUUID } as unknown as Crypto;
