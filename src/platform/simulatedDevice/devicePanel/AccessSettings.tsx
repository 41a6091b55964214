/*
 * Shows what the app may see and lets the person change it at any time, without the app asking.
 * The component keeps no state: it draws the settings it is given, each control calls a device
 * action, and the change shows once new settings are passed in. Full access and no access are set
 * at once, while limited access first goes through the picker, which the system prompts queue and
 * another component draws.
 */
import type { AccessAnswer } from '@/platform/simulatedDevice/DeviceLibrary';
import { deviceLibrary, systemPrompts } from '@/platform/simulatedDevice/browserLibrary';
import type { LibrarySettings } from '@/platform/simulatedDevice/LibraryStorage';
import { deviceActions } from './deviceActions';

const levels: readonly { readonly access: AccessAnswer; readonly label: string; readonly note: string }[] = [
  { access: 'all', label: 'All photos', note: 'The app sees everything on this device.' },
  { access: 'limited', label: 'Selected photos', note: 'The app sees only the photos that you choose.' },
  { access: 'none', label: 'No photos', note: 'The app sees nothing.' },
];

async function choosePhotos(): Promise<void> {
  const { accessibleIds } = deviceLibrary.settings;
  // The inner await comes first: the access level is written only once the picker has answered, so
  // the old level holds while it is open. The picker starts with the ids read from the library at
  // the press, not with those of the last rendering.
  await deviceActions.setAccess('limited', await systemPrompts.pickAccessiblePhotos(accessibleIds));
}

/** The app's page in the system's settings. */
export function AccessSettings({ settings }: { readonly settings: LibrarySettings }) {
  const { status, accessPrivileges, accessibleIds, isLocationWithheld } = settings;
  // While the status is undetermined no level is marked, whatever accessPrivileges holds, because
  // the person has not decided yet.
  const hasAnswered = status !== 'undetermined';
  return (
    <div className="device-settings">
      <fieldset>
        <legend>Photos that the app may see</legend>
        {levels.map(({ access, label, note }) => (
          <label key={access}>
            <input
              type="radio"
              name="device-access"
              checked={hasAnswered && accessPrivileges === access}
              onChange={() => void (access === 'limited' ? choosePhotos() : deviceActions.setAccess(access))}
            />
            <span>
              {label}
              <small>{note}</small>
            </span>
          </label>
        ))}
      </fieldset>
      {accessPrivileges === 'limited' && (
        <button type="button" onClick={() => void choosePhotos()}>
          Choose photos ({accessibleIds.length})
        </button>
      )}
      <label>
        <input
          type="checkbox"
          checked={isLocationWithheld}
          onChange={(event) => void deviceActions.withholdLocation(event.currentTarget.checked)}
        />
        <span>
          Withhold locations
          <small>The app doesn’t learn where photos were taken, and cannot read their files.</small>
        </span>
      </label>
      {hasAnswered ? (
        <button type="button" onClick={() => void deviceActions.resetAccess()}>
          Let the app ask again
        </button>
      ) : (
        <p>The app has not asked for access yet.</p>
      )}
    </div>
  );
}
