/*
 * Builds the schemas of both profile forms. Any string passes as `birthDate`, even an empty one.
 */
import { z } from 'zod';
import { addressRules, personRules } from '@/screens/form/contactRules';

export const personalDataSchema = z.object({ ...personRules('editPersonalData'), birthDate: z.string() });

export const addressSchema = z.object(addressRules('editAddress'));
