import { Vacio } from './states';
import { PantallaTaller } from './titled-screen';

type Props = { title: string; text: string };

/** The screen of a route that names nothing. */
export const NotFound = ({ title, text }: Props) => (
  <PantallaTaller titulo={title}>
    <Vacio texto={text} />
  </PantallaTaller>
);
