import { getAudioDeviceLabel } from '#calling/audio/audioDevices.ts';
import { InputLabel } from '#ui/input/InputLabel.tsx';
import { Select } from '#ui/select/Select.tsx';

type Props = {
  label: string;
  placeholder: string;
  devices: Pick<MediaDeviceInfo, 'deviceId' | 'label'>[];
  selected?: string;
  onChange: (deviceId: string) => void;
  isDisabled?: boolean;
};

export const DeviceField = ({ label, placeholder, devices, selected, onChange, isDisabled }: Props) => (
  <div>
    <InputLabel.Text>{label}</InputLabel.Text>
    <Select
      usePortal
      selected={selected}
      onChange={onChange}
      placeholder={placeholder}
      isDisabled={isDisabled}
      triggerElementProps={{ 'aria-label': label }}
    >
      {devices.map((device) => (
        <Select.Item key={device.deviceId} id={device.deviceId}>
          {getAudioDeviceLabel(device)}
        </Select.Item>
      ))}
    </Select>
  </div>
);
