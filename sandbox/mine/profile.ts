/*
 * Stores an uploaded photo and puts its address on the signed-in person. Two endpoints share this
 * and differ in the field they read and the answer they give: the bare address or an object
 * holding it.
 */
import { fileUrl, storeImage } from '../files';
import { type Endpoints, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

function keepPhoto(call: SignedInCall, field: string): string {
  call.person.photoUrl = fileUrl(call, storeImage(call, text(call, field)));
  return call.person.photoUrl;
}

export const profile: Endpoints<SignedInCall> = {
  'POST /workforce/Other/UploadEmployeeHeadImage': (call) => {
    if (text(call, 'personId') !== call.person.personId) throw new Intruder('A photo for somebody else');
    return keepPhoto(call, 'base64Data');
  },
  'POST /corehrpublic/v1/appCommon/headerImage': (call) => ({ url: keepPhoto(call, 'base64FileString') }),
};
