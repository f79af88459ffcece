import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { ModalContainer } from 'app/kit';
import { configureStore } from 'app/root/store';
import { type Company, populateCompanies, selectMyCompany } from 'app/session/companies';
import { leaveApp, returnToApp } from 'app/session/testPhone';
import { answerCalls, type Call, json, makeToken } from 'app/session/testSupport';
import { type ComponentProps, useState } from 'react';
import { Provider } from 'react-redux';
import { AttachmentFileLabel, ComposeFileLabel, FileAttachmentButton } from './index';
import {
  type FileAttachment,
  FilePickerMode,
  FileValidationOptionSets,
  isAttached,
  VirusScanStatus,
} from './state';

const COMPANY: Company = {
  CompanyKey: 'north & south',
  Name: 'North Hospital',
  DateFormat: 'M/D/YYYY',
  TimeFormat: 'h:mm A',
  IanaTimeZone: 'America/New_York',
};
const LARGEST = 28_600_000;

afterEach(() => {
  jest.restoreAllMocks();
  globalThis.dozaraTwins = undefined;
});

function draw(children: React.ReactNode) {
  const { store } = configureStore();
  store.dispatch(populateCompanies([COMPANY]));
  store.dispatch(selectMyCompany(COMPANY));
  render(
    <Provider store={store}>
      <ModalContainer isGlobal>{children}</ModalContainer>
    </Provider>,
  );
  return store;
}

/** Signs in with a token that the service no longer takes, and gives what answers to a new one. */
function withRefusedToken(store: ReturnType<typeof draw>, answer: () => Response) {
  const fresh = makeToken({ minutesLeft: 60 });
  const accessToken = makeToken({ minutesLeft: 60, jti: 'withdrawn' });
  const payload = { accessToken, refreshToken: 'refresh', idToken: makeToken({ sub: 'ann' }) };
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload });
  const ifFresh = ({ headers }: Call) =>
    headers.get('authorization') === `Bearer ${fresh}` ? answer() : json({}, 401);
  return {
    'POST /token': () => json({ access_token: fresh, refresh_token: 'next' }),
    'POST /file/upload': ifFresh,
    'GET /file/download': ifFresh,
  };
}

describe('a file to attach', () => {
  /** What the system's picker comes back with; nothing when it is closed. */
  let picked: File | undefined;
  let store: ReturnType<typeof draw>;
  let whilePicking: () => void;
  let reports: FileAttachment[];

  beforeEach(() => {
    reports = [];
    whilePicking = () => {};
    jest.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function answer(
      this: HTMLInputElement,
    ) {
      whilePicking();
      Object.defineProperty(this, 'files', { value: picked && [picked] });
      this.dispatchEvent(new Event(picked ? 'change' : 'cancel'));
    });
    store = draw(
      <FileAttachmentButton
        mode={FilePickerMode.Single}
        onSelectedFileStateChange={(file) => reports.push(file)}
        renderButton
        validationOptions={FileValidationOptionSets.Default}
      />,
    );
  });

  async function attach(name?: string, size = 3) {
    picked = name === undefined ? undefined : new File(['MRI'], name, { type: 'application/pdf' });
    if (picked) Object.defineProperty(picked, 'size', { value: size });
    await userEvent.click(screen.getByText('Attach Documents'));
  }

  async function readAlert(text: string) {
    await screen.findByText(text);
    await userEvent.click(screen.getByText('OK'));
    await waitFor(() => expect(screen.queryByText(text)).toBeNull());
  }

  test.each([
    ['of a type that is not taken', 'notes.csv', 3, 'This file type is not supported'],
    ['without a type', 'README', 3, 'This file type is not supported'],
    ['one byte too large', 'scan.pdf', LARGEST + 1, 'File size exceeded'],
    ['one letter too long', `${'n'.repeat(252)}.pdf`, 3, 'Filename length exceeded'],
  ])('%s is refused before it is sent', async (_fault, name, size, reason) => {
    const network = answerCalls();
    await attach(name, size);
    await readAlert(reason);
    expect([reports, network.calls]).toEqual([[], []]);
  });

  test('is sent at once, and known by the key that the service gives it', async () => {
    const network = answerCalls({ 'POST /file/upload': () => new Response('"key-1"\n') });
    await attach(`../${'n'.repeat(248)}.PDF`, LARGEST);

    await waitFor(() => expect(reports).toHaveLength(2));
    expect(reports).toMatchObject([
      { isUploading: true, filesize: LARGEST },
      { isUploading: false, uploadedAttachmentKey: 'key-1' },
    ]);
    const [call] = network.callsTo('POST /file/upload');
    expect(call?.body).toContain(`filename="${'n'.repeat(248)}.PDF"`);
    expect(call?.body).toMatch(/name="companyKey"\s+north & south\s/);
  });

  test.each([
    ['refused', () => json('Too many files', 500)],
    ['answered without a key', () => new Response('""')],
    ['answered with nothing', () => json(null)],
    ['answered with an empty record', () => json({})],
    ['answered by a proxy', () => new Response('<html>Accept the terms</html>')],
    ['cut off', () => Promise.reject(new TypeError('Failed to fetch'))],
  ])('whose upload is %s is not attached, and can be sent again', async (_end, answer) => {
    answerCalls({ 'POST /file/upload': answer });
    await attach('scan.pdf');
    await readAlert('There was an error uploading the file');
    expect(reports.map(isAttached)).toEqual([true, false]);

    answerCalls({ 'POST /file/upload': () => json('key-2') });
    await attach('scan.pdf');
    await waitFor(() => expect(reports.at(-1)?.uploadedAttachmentKey).toBe('key-2'));
    const dropped = globalThis.dozaraTwins?.calls?.filter(({ operation }) => operation === 'drop');
    expect(dropped).toHaveLength(2);
  });

  test('that is taken back on its way isn’t told of any more', async () => {
    const answer = Promise.withResolvers<Response>();
    answerCalls({ 'POST /file/upload': () => answer.promise });
    await attach('scan.pdf');
    await waitFor(() => expect(reports).toHaveLength(1));
    const remove = jest.fn();
    draw(
      <ComposeFileLabel id={reports[0]?.id} isUploading name="scan.pdf" onPressRemove={remove} />,
    );
    await userEvent.click(screen.getByRole('button', { name: 'Remove scan.pdf' }));
    expect(remove).toHaveBeenCalled();
    answer.resolve(json({}, 500));
    await waitFor(() => expect(reports).toHaveLength(2));
    expect(screen.queryByText('There was an error uploading the file')).toBeNull();
  });

  test('is sent once more when the phone has cut it off while the app was away', async () => {
    const cutOff = Promise.withResolvers<Response>();
    const answers = [cutOff.promise, json('key-7')];
    const network = answerCalls({ 'POST /file/upload': () => answers.shift() as Response });
    await attach('scan.pdf');
    await waitFor(() => expect(network.calls).toHaveLength(1));
    await leaveApp();
    cutOff.reject(new TypeError('The network connection was lost'));
    await returnToApp();
    await waitFor(() => expect(reports.at(-1)?.uploadedAttachmentKey).toBe('key-7'));
    expect(screen.queryByRole('alertdialog')).toBeNull();
  });

  test('goes out with a new token once the service refuses the old one', async () => {
    const network = answerCalls(withRefusedToken(store, () => json('key-6')));
    await attach('scan.pdf');
    await waitFor(() => expect(reports.at(-1)?.uploadedAttachmentKey).toBe('key-6'));
    const [refused, taken] = network.callsTo('POST /file/upload');
    expect(taken?.body).toContain('filename="scan.pdf"');
    expect(refused).toBeDefined();
  });

  test('may be a photo, once the phone lets the app see some', async () => {
    answerCalls({ 'POST /file/upload': () => json('key-4') });
    const filePicker = { source: 'photo', mayPickPhotos: false };
    globalThis.dozaraTwins = { answers: { filePicker } };
    await attach('IMG_1.webp');
    await screen.findByText('Permission Required');
    expect(reports).toEqual([]);

    filePicker.mayPickPhotos = true;
    await attach('IMG_1.webp');
    await waitFor(() => expect(reports.at(-1)?.uploadedAttachmentKey).toBe('key-4'));
  });

  test('goes to the company in which it was asked for, whichever is open by then', async () => {
    const network = answerCalls({ 'POST /file/upload': () => json('key-5') });
    whilePicking = () => void store.dispatch(selectMyCompany({ ...COMPANY, CompanyKey: 'west' }));
    await attach('scan.pdf');
    await waitFor(() => expect(reports).toHaveLength(2));
    expect(network.callsTo('POST /file/upload')[0]?.body).toMatch(/\s+north & south\s/);
  });

  test('may also not be chosen after all', async () => {
    answerCalls({ 'POST /file/upload': () => json('key-3') });
    await attach();
    expect(screen.queryByRole('alertdialog')).toBeNull();
    expect(reports).toEqual([]);
    await attach('scan.pdf');
    await waitFor(() => expect(reports).toHaveLength(2));
  });
});

describe('an attachment', () => {
  const { Pending, Promoted, Quarantine } = VirusScanStatus;
  const saved: string[] = [];

  beforeEach(() => {
    saved.length = 0;
    URL.createObjectURL = () => 'blob:file';
    URL.revokeObjectURL = () => {};
    jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function save(
      this: HTMLAnchorElement,
    ) {
      saved.push(this.download);
    });
  });

  const show = (changes: Partial<ComponentProps<typeof AttachmentFileLabel>>) =>
    draw(
      <AttachmentFileLabel
        companyKey={COMPANY.CompanyKey}
        isMessageAttachmentsEnabled
        name="scan.pdf"
        uploadAttachmentKey="key&1"
        virusScanStatus={Promoted}
        {...changes}
      />,
    );

  test.each([
    ['comes to the phone', 'scan.pdf', () => new Response('MRI'), 'File Saved', ['scan.pdf']],
    ['keeps to the downloads', '../a/b.pdf', () => new Response('MRI'), 'File Saved', ['b.pdf']],
    ['is no error page', 'scan.pdf', () => json({}, 500), 'Error while downloading file', []],
    [
      'is no page of a proxy',
      'scan.pdf',
      () => new Response('\n<!DOCTYPE html><title>Accept the terms</title>'),
      'Error while downloading file',
      [],
    ],
    ['may be a web page', 'a.xls', () => new Response('<html>'), 'File Saved', ['a.xls']],
    [
      'waits for a connection',
      'scan.pdf',
      () => Promise.reject(new TypeError('Failed to fetch')),
      'Error while downloading file',
      [],
    ],
    ['may be of an unknown type', 'run.exe', () => json({}), 'File type is not supported', []],
  ])('%s', async (_case, name, answer, text, files) => {
    const network = answerCalls({ 'GET /file/download': answer });
    show({ name });
    await userEvent.click(screen.getByText(name));
    await screen.findByText(text);
    await waitFor(() => expect(document.querySelector('[aria-busy=true]')).toBeNull());
    expect(saved).toEqual(files);
    for (const { url } of network.calls) {
      expect(url.search).toBe('?CompanyKey=north+%26+south&UploadedAttachmentKey=key%261');
    }
  });

  test('comes with a new token once the service refuses the old one', async () => {
    answerCalls(withRefusedToken(show({}), () => new Response('MRI')));
    await userEvent.click(screen.getByText('scan.pdf'));
    await screen.findByText('File Saved');
    expect(saved).toEqual(['scan.pdf']);
  });

  test('on its way holds up none that takes over its row in a list', async () => {
    answerCalls({ 'GET /file/download': () => new Promise(() => {}) });
    function Row() {
      const [name, setName] = useState('one.pdf');
      const file = { name, uploadAttachmentKey: name, virusScanStatus: Promoted };
      return (
        <>
          <AttachmentFileLabel {...file} companyKey="north" isMessageAttachmentsEnabled />
          <input aria-label="File" onChange={({ target }) => setName(target.value)} value={name} />
        </>
      );
    }
    draw(<Row />);
    const isBusy = () => screen.getByRole('button').getAttribute('aria-busy');
    await userEvent.click(screen.getByText('one.pdf'));
    expect(isBusy()).toBe('true');
    fireEvent.change(screen.getByLabelText('File'), { target: { value: 'two.pdf' } });
    expect(isBusy()).toBe('false');
  });

  test.each([
    ['still scanned', 'scan.pdf', { virusScanStatus: Pending }],
    ['in quarantine', 'Attachment cannot be downloaded', { virusScanStatus: Quarantine }],
    ['switched off', 'Attachment cannot be downloaded', { isMessageAttachmentsEnabled: false }],
  ])('that is %s stays where it is', async (_case, text, changes) => {
    const network = answerCalls();
    show(changes);
    await act(async () => screen.getByText(text).click());
    expect(network.calls).toEqual([]);
  });
});
