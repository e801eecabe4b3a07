/*
 * Shows the controls for choosing a value: toggles, number inputs, a menu, sliders and a wheel.
 * Apart from a few fixed examples they are controlled, so the value goes down as a prop and comes
 * back through a setter. Toggles and Numbers keep their state to themselves, so a change there
 * does not re-render the rest of the page.
 */
import { useState } from 'react';
import { pictures } from '@/assets/pictures';
import { VTMenu } from '@/components/kit/VTMenu/VTMenu';
import { VTNumberInput } from '@/components/kit/VTNumberInput/VTNumberInput';
import { VTPicker } from '@/components/kit/VTPicker/VTPicker';
import { VTSlider } from '@/components/kit/VTSlider/VTSlider';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTToggleButton } from '@/components/kit/VTToggleButton/VTToggleButton';
import { Sample } from '@/components/showroom/Sample';
import { Colors } from '@/components/theme/Colors';

/**
 * Strings from '0' to '23' without a leading zero. The selected hour has to be written the same
 * way: '8' is in the list, '08' is not.
 */
const hours = Array.from({ length: 24 }, (_, hour) => String(hour));

const Toggles = () => {
  // Holds a value out of btnIndices, not a position in it: 1 stands for 'SIM 1', the first
  // segment.
  const [sim, setSim] = useState(1);
  // The same toggle with text values; its labels and icons are matched to btnIndices by position,
  // so the three arrays must keep one order. The H-V toggle between the two is fixed: its setter
  // does nothing, so 'h' stays selected.
  const [phase, setPhase] = useState('active');
  return (
    <Sample title="Toggle button: segments, one disabled, one that cycles" isRow>
      <VTToggleButton
        btnIndices={[1, 2]}
        buttonLabels={['SIM 1', 'SIM 2']}
        selectedIndex={sim}
        setSelectedIndex={setSim}
        testID="SHOWROOM/SIM"
      />
      <VTToggleButton
        btnIndices={['h', 'v', 'a']}
        buttonLabels={['H-V', 'V-A', 'A-H']}
        selectedIndex="h"
        disabledButtonIndex="a"
        setSelectedIndex={() => undefined}
        testID="SHOWROOM/AXES"
      />
      <VTToggleButton
        btnIndices={['active', 'history']}
        buttonLabels={['Active Alarms', 'Historical Alarms']}
        buttonIconImageSources={[pictures.alarms, pictures.deviceLogs]}
        selectedIndex={phase}
        setSelectedIndex={setPhase}
        cycleIndexOnPress
        testID="SHOWROOM/PHASE"
      />
    </Sample>
  );
};

const Numbers = () => {
  // A number, received through setInputValueNum; the line below the field prints what was reported
  // last.
  const [count, setCount] = useState(0);
  // Text rather than a number, received through setInputValueStr, because this field may be left
  // blank and a number could not express that.
  const [speed, setSpeed] = useState<string>('');
  return (
    <Sample title="Number input">
      <VTNumberInput
        labelText="Greater than: "
        labelToTheSide
        inputValue={count}
        minValue={0}
        maxValue={9999}
        realtimeValueChangeCallback
        setInputValueNum={setCount}
        testID="SHOWROOM/COUNT"
      />
      <VTText color={Colors.disabledText}>{`Reported: ${count}`}</VTText>
      <VTNumberInput
        labelText="Speed"
        inputValue={speed}
        allowBlank
        acceptDecimal
        decimalPlacesAllowed={2}
        setInputValueStr={setSpeed}
        isLoading
        testID="SHOWROOM/SPEED"
      />
      <VTNumberInput labelText="Min: " inputValue={1.5} disabled acceptDecimal dividerVisible />
    </Sample>
  );
};

export const ChoicesPage = () => {
  // The menu doesn't open itself: showMenu and onDismiss both have to set this flag.
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Moves in whole steps from 0 to 50, so it needs no precision setting.
  const [gap, setGap] = useState(12);
  // Moves in steps of 0.1 between 1 and 5. Such steps aren't exact in binary floating point, and
  // valuePrecision is set to the one decimal that the step has.
  const [distance, setDistance] = useState(2);
  // Kept as text because the wheel's entries are text; it is also printed as it stands beside the
  // wheel.
  const [hour, setHour] = useState('8');
  return (
    <>
      <Toggles />
      <Numbers />
      <Sample title="Menu" isRow>
        <VTMenu
          title="Pump 7"
          visible={isMenuOpen}
          showMenu={() => setIsMenuOpen(true)}
          onDismiss={() => setIsMenuOpen(false)}
          items={[
            { title: 'Open dashboard', leadingIcon: 'view-dashboard-outline' },
            { title: 'Settings', leadingIcon: 'cog-outline' },
            { title: 'Delete', leadingIcon: 'delete-outline', disabled: true },
          ]}
          testID="SHOWROOM/MENU"
        />
      </Sample>
      <Sample title="Slider">
        <VTSlider
          minimumValue={0}
          maximumValue={50}
          step={1}
          value={gap}
          onValueChange={setGap}
          testID="SHOWROOM/GAP"
        />
        <VTSlider
          minimumValue={1}
          maximumValue={5}
          step={0.1}
          value={distance}
          onValueChange={setDistance}
          valuePrecision={1}
          testID="SHOWROOM/DISTANCE"
        />
      </Sample>
      <Sample title="Wheel" isRow>
        <VTPicker selectedValue={hour} onValueChange={setHour} pickerData={hours} testID="SHOWROOM/HOUR" />
        <VTText>{`${hour} o'clock`}</VTText>
      </Sample>
    </>
  );
};
