/*
 * Draws a button that opens a single-choice list of form types and reports the code of the chosen
 * one. The types are read anew on each render and each press, so the list follows what is stored
 * by then. The button shows the description of the current type, or the general title when no
 * known type matches.
 */
import { LocalStore } from '@/core/db';
import { FormConsts } from '@/core/forms/FormConsts';
import { type FormType, FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import { wireTypeOf } from '@/forms/common';
import { Button } from '@/ui/controls/Button';
import { showMessage } from '@/ui/overlays/message';
import { pick } from '@/ui/pickers/pick';
import '../texts';

/** The types stored on the phone, else those of this session. A shift offer needs no approval. */
function knownTypes(): FormType[] {
  // The shift offer is filtered out by its code as stored, before `wireTypeOf` translates it;
  // `value` is compared with the translated code.
  const stored = LocalStore.all('Form').map((form) => ({ Type: form.form_type, Description: form.name }));
  return (stored.length > 0 ? stored : FormTypeService.getTypes())
    .filter(({ Type }) => Type !== FormConsts.FORMTYPE_PROCESSDEMANDPOOLFORM)
    .map((type) => ({ ...type, Type: wireTypeOf(type.Type) }));
}

/** Narrows a list to one form type with a single choice. */
export function FormTypeFilter({ value, onChange }: { value: string; onChange(formType: string): void }) {
  const title = t('mobile.module.verify.formtext');
  const choose = async () => {
    const types = knownTypes();
    if (types.length === 0) return showMessage('warning', t('mobile.module.verify.gettype'));
    const chosen = await pick({
      title,
      options: [{ Type: FormConsts.FORMSTATUS_ALL, Description: t('mobile.module.common.all') }, ...types],
      label: ({ Description }) => Description,
      isSelected: ({ Type }) => Type === value,
    });
    // Without a choice the filter stays as it is.
    if (chosen) onChange(chosen.Type);
  };
  return (
    <Button
      icon="ic_arrow_down"
      onPress={choose}
      size="small"
      title={knownTypes().find(({ Type }) => Type === value)?.Description ?? title}
      variant="text"
    />
  );
}
