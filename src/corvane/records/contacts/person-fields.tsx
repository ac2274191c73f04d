import { TextField } from '@/corvane/kit/ui/forms/text-field';

/** The name, email and phone typed for a new contact. */
type Person = { name: string; lastname: string; email: string; phone: string };

type Props = {
  /** Returns the props that connect a text field to the form, such as `form.text` of `useFormDraft`. */
  text: (field: keyof Person) => { value: string; onChangeText: (text: string) => void };
};

export function PersonFields({ text }: Props) {
  return (
    <>
      <TextField label="First name" required kind="name" autoFocus {...text('name')} />
      <TextField label="Last name" kind="name" {...text('lastname')} />
      <TextField label="Email" kind="email" {...text('email')} />
      <TextField label="Phone" kind="phone" {...text('phone')} />
    </>
  );
}

/** The typed fields, as they are sent to the server. */
export const typedPerson = ({ name, lastname, email, phone }: Person) => ({
  name: name.trim(),
  lastname: lastname.trim() || null,
  email: email.trim() || null,
  phone: phone.trim() || null,
});
