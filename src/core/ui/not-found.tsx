import { Vacio } from './states';
import { PantallaTaller } from './titled-screen';

type Props = { title: string; text: string };

/** The screen for a route that leads to nothing, such as a deleted record. */
export const NotFound = ({ title, text }: Props) => (
  <PantallaTaller titulo={title}>
    <Vacio texto={text} />
  </PantallaTaller>
);
