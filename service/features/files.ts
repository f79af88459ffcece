import { randomUUID } from 'node:crypto';
import { companyOrRefuse } from '../calls/access.ts';
import { type Endpoints, signedIn } from '../calls/endpoint.ts';
import { FileContent, Refusal } from '../web/answer.ts';

/** Attachments of messages and requests. A transfer names its company in the form or the address. */
export const files: Endpoints = {
  'POST file/upload': signedIn(({ world, account, body, files: [file] }) => {
    const { companyKey } = companyOrRefuse(world, account, body('companyKey'));
    if (!file) throw new Refusal(400, 'There is no file in the form.');
    const key = randomUUID();
    world.files.set(key, { ...file, companyKey });
    return key;
  }),
  'GET file/download': signedIn(({ world, account, query }) => {
    const { companyKey } = companyOrRefuse(world, account, query('CompanyKey'));
    const file = world.files.get(query('UploadedAttachmentKey'));
    if (file?.companyKey !== companyKey) throw new Refusal(404, 'There is no such file.');
    return new FileContent(file.type, file.content);
  }),
};
