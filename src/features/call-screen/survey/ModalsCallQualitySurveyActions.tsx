import { FormattedMessage } from 'react-intl';
import { testIds } from '#core/testIds.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';

type Props = { canSubmit: boolean; isSubmitting: boolean; onSubmit: () => void; onDismiss: () => void };

export function ModalsCallQualitySurveyActions({ canSubmit, isSubmitting, onSubmit, onDismiss }: Props) {
  const { isUserB2B } = useUserCapabilities();
  return (
    <PopupVertical.Footer>
      <Button variant="ghost" colorScheme="black" size="large" onClick={onDismiss}>
        <FormattedMessage id="ModalCallQualitySurvey.Actions.secondary" />
      </Button>
      <Button
        size="large"
        colorScheme={isUserB2B ? 'brand-b2b' : 'brand-b2c'}
        disabled={!canSubmit}
        loading={isSubmitting}
        testId={testIds.modalCallQualitySurveySubmitButton}
        onClick={onSubmit}
      >
        <FormattedMessage id="ModalCallQualitySurvey.Actions.main" />
      </Button>
    </PopupVertical.Footer>
  );
}
