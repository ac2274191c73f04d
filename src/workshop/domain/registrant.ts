import { isValidPhoneNumber } from 'libphonenumber-js';

import { fieldErrors } from '@/core/api/errors';
import { isEmail } from '@/core/format/email';
import { regionsFor } from '@/workshop/countries/regions';

/** The owner's details that the domain registrar requires, under the registrar's field names. */
export const REGISTRANT_FIELDS = [
  ['FirstName', 'Nombre'],
  ['LastName', 'Apellido'],
  ['Email', 'Correo actual para verificar el dominio'],
  ['PhoneNumber', 'Teléfono'],
  ['AddressLine1', 'Dirección'],
  ['CountryCode', 'País'],
  ['State', 'Estado / provincia'],
  ['City', 'Ciudad'],
  ['ZipCode', 'Código postal'],
] as const;

export type RegistrantField = (typeof REGISTRANT_FIELDS)[number][0];
/**
 * The owner's details as entered, keyed by field. Fields that the user hasn't edited are missing.
 */
export type RegistrantContact = Partial<Record<RegistrantField, string>>;
export type RegistrantErrors = Partial<Record<RegistrantField, string>>;

/** Validates the owner's details. Returns the error messages keyed by field, or an empty object. */
export function reviewRegistrant(contact: RegistrantContact): RegistrantErrors {
  const errors: RegistrantErrors = {};
  const { Email, PhoneNumber, CountryCode = '', State = '' } = trimmedContact(contact);
  const regions = regionsFor(CountryCode);

  for (const [field, label] of REGISTRANT_FIELDS) {
    if (!contact[field]?.trim() && field !== 'State') {
      errors[field] = `Completa ${label.toLowerCase()}.`;
    }
  }
  if (Email && !isEmail(Email)) errors.Email = 'Escribe un email válido.';
  if (PhoneNumber && !isValidPhoneNumber(PhoneNumber.replace('.', ''))) {
    errors.PhoneNumber = 'Revisa el prefijo y el número de teléfono.';
  }
  if (CountryCode && !/^[A-Z]{2}$/.test(CountryCode)) {
    errors.CountryCode = 'Usa las dos letras del país: US, MX, CO, ES…';
  }
  if (regions.length && !regions.some(({ value }) => value === State)) {
    errors.State = 'Selecciona un estado o provincia de la lista.';
  }
  return errors;
}

/** Trims the owner's details and converts the country code to capital letters. */
export function trimmedContact(contact: RegistrantContact): RegistrantContact {
  const trimmed = Object.entries(contact).map(([field, text]) => [field, text.trim()]);
  const sent: RegistrantContact = Object.fromEntries(trimmed);
  return sent.CountryCode ? { ...sent, CountryCode: sent.CountryCode.toUpperCase() } : sent;
}

/** The server's validation errors for a domain order, keyed by field. */
export const refusedFields = (failure: unknown): Record<string, string> =>
  Object.fromEntries(
    Object.entries(fieldErrors(failure)).map(([field, message]) => [
      field.replace('contact.', ''),
      message,
    ]),
  );
