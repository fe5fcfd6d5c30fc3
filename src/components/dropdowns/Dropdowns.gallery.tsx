/*
 * Renders sample states of the dropdown controls as one section of the gallery. Most samples get
 * their choice from small stateful wrappers, because the controls only report a pick and show
 * whatever value they are given. The category samples all read one fixed list, which feeds both
 * the single rows and the button with its list. The types and the category samples stand inside
 * `InEachLanguage`, while the icon options and the `InputSelect` samples stand outside it.
 */
import { type ReactNode, useRef, useState } from 'react';
import { type Category, PlanStatus } from '#core/categories/types.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { FlagRound } from '../flags/FlagRound.tsx';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { IconName } from '../icon/IconName.ts';
import { InputCommonLayout } from '../inputs/InputCommonLayout.tsx';
import { ButtonDropdownCategory } from './ButtonDropdownCategory.tsx';
import { DropdownCategory } from './DropdownCategory.tsx';
import { DropdownCategoryOption } from './DropdownCategoryOption.tsx';
import { DropdownEmailType } from './DropdownEmailType.tsx';
import { DropdownIconOption } from './DropdownIconOption.tsx';
import { DropdownPhoneType } from './DropdownPhoneType.tsx';
import { InputSelect } from './InputSelect.tsx';
import { InputSelectItem } from './InputSelectItem.tsx';
import { useDropdownPopover } from './useDropdownPopover.ts';

/**
 * The cast lets through any field of `Category` that is not set here, so a component that starts
 * to read another field gets undefined without a type error. The id ends the phone number: '1'
 * gives 33620123451. An id of one digit therefore keeps the number at 11 digits.
 */
const createCategory = (id: string, name: string, color: string, active: boolean, planStatus: PlanStatus) =>
  ({ id, name, color, active, virtualPhoneNumber: { number: `3362012345${id}`, planStatus } }) as Category;

/**
 * The samples vary the active flag, the plan status and the name, with one long name and one empty
 * name. The ids must stay unique, because they serve as React keys and `CategoryField` finds its
 * category by them.
 */
const CATEGORIES = [
  createCategory('1', 'Office Paris', '#0f7a5c', true, PlanStatus.SUBSCRIPTION_ACTIVE),
  createCategory('2', 'Support', '#3a5ed6', false, PlanStatus.SUBSCRIPTION_ACTIVE),
  createCategory('3', 'Customers of the north-western region', '#7541c4', false, PlanStatus.EXPIRED),
  createCategory('4', '', '#b04a0a', true, PlanStatus.PURCHASE_ACTIVE),
];

/**
 * In a flex or grid row, `alignSelf` keeps a column from being stretched to the height of its
 * tallest neighbour.
 */
const Column = ({ children, width = 210 }: { children: ReactNode; width?: number }) => (
  <div style={{ width, alignSelf: 'start' }}>{children}</div>
);

function Types() {
  const [phoneType, setPhoneType] = useState('Mobile');
  const [emailType, setEmailType] = useState('');
  return (
    <GalleryRow label="DropdownPhoneType, and DropdownEmailType without a choice">
      <Column width={180}>
        <DropdownPhoneType selectedValue={phoneType} onSelect={setPhoneType} />
      </Column>
      <Column width={180}>
        <DropdownEmailType selectedValue={emailType} onSelect={setEmailType} />
      </Column>
    </GalleryRow>
  );
}

/**
 * Joins the button and the list through `useDropdownPopover`. Both refs must reach their elements,
 * since `openDropdown` does nothing while either is null. An id that matches no category, such as
 * undefined, leaves the button without a category.
 */
function CategoryField({ initialId }: { initialId?: string }) {
  const [categoryId, setCategoryId] = useState(initialId);
  const dropdownRef = useRef<HTMLUListElement>(null);
  const buttonRef = useRef<HTMLButtonElement>(null);
  const { popoverStyles, isDropdownOpen, openDropdown, closeDropdown } = useDropdownPopover({ dropdownRef, buttonRef });
  return (
    <InputCommonLayout label="Category" isWrappedByDiv>
      <ButtonDropdownCategory
        ref={buttonRef}
        label="Category"
        category={CATEGORIES.find(({ id }) => id === categoryId)}
        onClick={openDropdown}
        isExpanded={isDropdownOpen}
      />
      <DropdownCategory
        ref={dropdownRef}
        aria-label="Category"
        style={popoverStyles}
        categoryList={CATEGORIES}
        selectedValue={categoryId}
        isOpen={isDropdownOpen}
        onSelect={(id) => {
          setCategoryId(id);
          // The hook is not told of a choice, so the list is closed here. This also hands the
          // focus back to the button if it was inside the list.
          closeDropdown();
        }}
      />
    </InputCommonLayout>
  );
}

function LanguageSelect(props: { selected?: string; isDisabled?: boolean; errorMessage?: string }) {
  // The prop is only the starting value. The state is passed after the spread props and so
  // overrides `props.selected`, which would otherwise pin the select to its first choice.
  const [selected, setSelected] = useState(props.selected);
  return (
    <Column>
      <InputSelect {...props} selected={selected} onChange={setSelected} placeholder="Choose a language">
        <InputSelectItem id="EN" icon={<FlagRound country="GB" />}>
          English
        </InputSelectItem>
        <InputSelectItem id="FR" icon={<FlagRound country="FR" />}>
          Français
        </InputSelectItem>
        <InputSelectItem id="DE" icon={<FlagRound country="DE" />} isDisabled>
          Deutsch
        </InputSelectItem>
      </InputSelect>
    </Column>
  );
}

/**
 * The category fields start with '1', '3' and no id, which shows the button with an active plan,
 * with the long name and expired plan, and without a category. The last one has no id to use as
 * its React key, hence 'none'.
 */
function DropdownsGallery() {
  return (
    <>
      <InEachLanguage>
        <Types />
        <GalleryRow label="The rows of DropdownCategory">
          {CATEGORIES.map((category) => (
            <Column key={category.id} width={260}>
              <DropdownCategoryOption category={category} />
            </Column>
          ))}
        </GalleryRow>
        <GalleryRow label="ButtonDropdownCategory with its DropdownCategory">
          {['1', '3', undefined].map((id) => (
            <Column key={id ?? 'none'}>
              <CategoryField initialId={id} />
            </Column>
          ))}
        </GalleryRow>
      </InEachLanguage>
      <GalleryRow label="DropdownIconOption">
        <Column>
          <DropdownIconOption label="Try again" value={IconName.REFRESH} />
          <DropdownIconOption label="Delete" value={IconName.DELETE} />
        </Column>
      </GalleryRow>
      <GalleryRow label="InputSelect">
        <LanguageSelect selected="FR" />
        <LanguageSelect />
        <LanguageSelect errorMessage="Choose a language" />
        <LanguageSelect selected="EN" isDisabled />
      </GalleryRow>
    </>
  );
}

/**
 * `satisfies` checks the object against `GallerySection` but keeps its own narrower type.
 */
export default { title: 'Form dropdowns', render: DropdownsGallery } satisfies GallerySection;
