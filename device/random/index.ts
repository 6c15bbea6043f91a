import { getRandomBytes, randomUUID } from 'expo-crypto';
import type { RandomSource } from './contract';

export const randomBytes: RandomSource['randomBytes'] = getRandomBytes;
export const newUuid: RandomSource['newUuid'] = () => randomUUID().toLowerCase();
