/*
 * Turns a stored contact into the icon, label id and click handler of the favourite toggle. The
 * icon shows the present state while the label names what a click will do: a favourite gets
 * `FAVORITE` with the id ending in `remove`.
 */
import { IconName } from '#components/icon/IconName.ts';
import { toggleContactFavorite } from '#core/contacts/operations.ts';
import type { StoredContact } from '#core/contacts/types.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useAppDispatch } from '#core/store/hooks.ts';

/** What the star button and its twin in the dropdown show and do. */
export function useFavoriteAction({ key, favorite }: StoredContact) {
  const dispatch = useAppDispatch();
  return {
    iconName: favorite ? IconName.FAVORITE : IconName.UN_FAVORITE,
    labelId: `InfoTopBar.Actions.Dropdown.button_contact_favorite_${favorite ? 'remove' : 'add'}`,
    // The rejection is handled here, so callers can use the handler without a `catch`.
    onClick: () => dispatch(toggleContactFavorite(key)).catch((error) => handleApiError({ error })),
  } as const;
}
