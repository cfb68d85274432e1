import { createContext, useContext } from 'react';
import type { RequestConfirmationChoice } from '../start-screens/game-start';

/** Asks with the one confirmation dialog that the App owns. */
export const ConfirmationContext = createContext<RequestConfirmationChoice>(async () => 'cancel');

export function useConfirmationRequest(): RequestConfirmationChoice {
  return useContext(ConfirmationContext);
}
