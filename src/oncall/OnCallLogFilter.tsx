/*
 * Lets the user edit the filters of the call list and store them. The form is layered from
 * defaults, stored filters and unsaved changes, the later ones winning, and both buttons store a
 * whole record and then leave.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { initialForm, ON_CALL_FILTERS, type OnCallFilterRecord, useFilters } from '../core/onCallLog/filters';
import { BottomBar, layout, Loader, ScreenHeader } from '../core/ui';
import { FilterFields } from './FilterFields';

/** Narrows the list. Only "Filter" and "Clear" store anything; the list reads it once it is in front again. */
export default function OnCallLogFilter({ navigation }: ScreenProps) {
  const { filters, loading, saveFilters } = useFilters(ON_CALL_FILTERS);
  // Holds touched fields only, so stored filters that arrive later still fill in the rest.
  const [changes, setChanges] = useState<Partial<OnCallFilterRecord>>({});
  const form = { ...initialForm, ...filters, ...changes };
  const leave = () => {
    // A second tap while the screen is already leaving must not go back one screen too many.
    if (navigation.isFocused()) navigation.goBack();
  };
  const store = (next: OnCallFilterRecord) => () => {
    void saveFilters(next);
    leave();
  };
  return (
    <View style={layout.screen}>
      <ScreenHeader title="Filters" left="back" onLeft={leave} />
      {loading ? (
        <Loader />
      ) : (
        <FilterFields form={form} onChange={(fields) => setChanges((before) => ({ ...before, ...fields }))} />
      )}
      <BottomBar
        other={{ title: 'Clear', onPress: store(initialForm) }}
        main={{ title: 'Filter', onPress: store(form), disabled: loading }}
      />
    </View>
  );
}
