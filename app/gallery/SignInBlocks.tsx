/*
 * Shows the sign-in form parts on the blue stage, first as a composed block and then as ready-made
 * username and password inputs. No handlers are passed, so nothing is submitted from here.
 */
import { BlockForm, PasswordInput, UsernameInput } from 'app/kit';
import { GalleryItem, GallerySection } from './GallerySection';

export function SignInBlocks() {
  return (
    <GallerySection title="Sign-in blocks">
      <GalleryItem name="BlockForm" onBlue>
        <BlockForm>
          <BlockForm.TextInput placeholder="Company" />
          <BlockForm.PrimaryButton title="Continue" />
          <BlockForm.ClearButton title="Need help?" />
        </BlockForm>
      </GalleryItem>
      <GalleryItem name="UsernameInput, PasswordInput" onBlue>
        <UsernameInput />
        <PasswordInput />
      </GalleryItem>
    </GallerySection>
  );
}
