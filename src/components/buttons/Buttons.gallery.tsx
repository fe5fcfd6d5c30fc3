/*
 * Shows the app's buttons in their variants, sizes and states, with one row for each kind and, for
 * `ButtonDashboard`, one for each variant. The rows are built from the same constants that the
 * components use, so a new size or variant turns up here without a change.
 */
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { IconColor } from '../icon/IconColor.ts';
import { IconName } from '../icon/IconName.ts';
import { ButtonDashboard, ButtonDashboardVariant } from './ButtonDashboard.tsx';
import { ButtonDashboardRound } from './ButtonDashboardRound.tsx';
import { ButtonDashboardSize } from './ButtonDashboardSize.ts';
import { ButtonFormIconText } from './ButtonFormIconText.tsx';
import { ButtonRoundFlat } from './ButtonRoundFlat.tsx';
import { TextButton } from './TextButton.tsx';

/**
 * Worked out once, as three sets of buttons go through the sizes.
 */
const SIZES = Object.values(ButtonDashboardSize);

/**
 * Each `ButtonDashboard` row covers icon with text, icon alone and text alone, then loading and
 * disabled. The buttons without a text carry an `aria-label`, as callers must do too. The first
 * `ButtonRoundFlat` names no icon and so shows the default one. The last `TextButton` is held to
 * 160 px to show what becomes of a label that does not fit.
 */
function ButtonsGallery() {
  return (
    <>
      {Object.values(ButtonDashboardVariant).map((variant) => (
        <GalleryRow key={variant} label={`ButtonDashboard, ${variant}`}>
          {SIZES.map((size) => (
            <ButtonDashboard key={size} variant={variant} size={size} iconName={IconName.CALL} text="Make a call" />
          ))}
          {SIZES.map((size) => (
            <ButtonDashboard key={size} variant={variant} size={size} iconName={IconName.ADD} aria-label="Add" />
          ))}
          <ButtonDashboard variant={variant} text="Obtenir un numéro" />
          <ButtonDashboard variant={variant} iconName={IconName.MESSAGE} text="New message" isLoading />
          <ButtonDashboard variant={variant} iconName={IconName.MESSAGE} text="New message" isDisabled />
        </GalleryRow>
      ))}
      <GalleryRow label="ButtonDashboardRound">
        {SIZES.map((size) => (
          <ButtonDashboardRound key={size} size={size} iconName={IconName.CALL} aria-label="Call" />
        ))}
        <ButtonDashboardRound iconName={IconName.MESSAGE} aria-label="Write" isLoading />
        <ButtonDashboardRound iconName={IconName.MESSAGE} aria-label="Write" isDisabled />
      </GalleryRow>
      <GalleryRow label="ButtonRoundFlat">
        <ButtonRoundFlat aria-label="Remove" />
        <ButtonRoundFlat iconName={IconName.DELETE} aria-label="Delete" />
        <ButtonRoundFlat iconName={IconName.CAMERA} iconColor={IconColor.PRIMARY} aria-label="Add a photo" />
      </GalleryRow>
      <GalleryRow label="ButtonFormIconText: consumer, business">
        <ButtonFormIconText>Add a phone number</ButtonFormIconText>
        <ButtonFormIconText isUserB2B>Ajouter un numéro de téléphone</ButtonFormIconText>
      </GalleryRow>
      <GalleryRow label="TextButton">
        <TextButton>+ Add call notes</TextButton>
        <TextButton size="small">Read more</TextButton>
        <TextButton disabled>Disabled</TextButton>
        <TextButton style={{ width: 160 }}>A label that is too long for its place</TextButton>
      </GalleryRow>
    </>
  );
}

/**
 * `satisfies` checks the section's shape while keeping its exact type.
 */
export default { title: 'App buttons', render: ButtonsGallery } satisfies GallerySection;
