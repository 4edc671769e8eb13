/*
 * Builds the list of app icons that can be chosen and registers a picture for each when the module
 * is first imported. `showIconInUse` ties that list to the phone: it asks for the present number
 * and gives the matching drawing to the logo inside the app.
 */
import { getAPPicon } from '@/host/appIcon';
import { addPictures } from '@/ui/media/picture';
import { Logo, logo } from '@/ui/media/pictures/logo';
import { iconColors } from './iconColors';

/**
 * Icon 0 is the standard logo and stands apart from the coloured ones. `Object.entries` yields its
 * keys as strings, so `Number` is needed for the strict comparison with the phone's number: '7'
 * would not equal 7. The entry for 7 gets the picture name 'switchicon7'.
 */
export const AppIconChoices = [
  { type: 0, image: 'AppIcon', drawing: logo },
  ...Object.entries(iconColors).map(([type, [from, to]]) => ({
    type: Number(type),
    image: `switchicon${type}`,
    drawing: <Logo from={from} to={to} />,
  })),
];

addPictures(Object.fromEntries(AppIconChoices.map(({ image, drawing }) => [image, drawing])));

/** Makes the logo on the app's screens that of the home screen, and tells its number. */
export async function showIconInUse(): Promise<number | undefined> {
  const inUse = await getAPPicon();
  const choice = AppIconChoices.find(({ type }) => type === inUse);
  // Registers the drawing again under the logo's name. A number without a match leaves the logo as
  // it is, and the caller gets undefined.
  if (choice) addPictures({ icon_logo: choice.drawing });
  return choice?.type;
}
