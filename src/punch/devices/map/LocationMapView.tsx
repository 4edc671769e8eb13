/*
 * Shows a map on which a person picks a place, and converts between the coordinates of the punch
 * points and those of the map. The page is built once, from the first position; after each "ready"
 * and each change of position, the current one is sent to it. Moves that the page reports go
 * through `fromMap` to `onMove`.
 */
import { useEffect, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { settings } from '@/core/config';
import { t } from '@/core/i18n';
import { fieldsOf, readJson } from '@/core/read';
import { fixAt, fixWith } from '@/host/location/coordinates';
import type { Position } from '@/host/places/types';
import { MapFrame } from './MapFrame';
import type { MapFrameHandle } from './MapFrame.types';
import { mapPage } from './mapPage';
import '../texts';

/**
 * Punch points are read as bd09 and come out as gcj02 if the settings name that system for the
 * map, else as the native pair.
 */
function onMap(lng: number, lat: number): Position {
  const fix = fixWith('bd09', lng, lat);
  return settings.mapSystem === 'gcj02'
    ? { lng: fix.amaplng!, lat: fix.amaplat! }
    : { lng: fix.nativeLng!, lat: fix.nativeLat! };
}

function fromMap(lng: number, lat: number): Position {
  const fix = settings.mapSystem === 'gcj02' ? fixWith('gcj02', lng, lat) : fixAt(lng, lat);
  // Six decimals of a degree are steps of about a tenth of a metre.
  return { lng: Number(fix.lng!.toFixed(6)), lat: Number(fix.lat!.toFixed(6)) };
}

interface Props {
  /** Where the pin stands, in the system of the punch points. */
  position: Position;
  /** The person has moved the map. */
  onMove: (position: Position) => void;
  style?: StyleProp<ViewStyle>;
}

export function LocationMapView({ position: { lng, lat }, onMove, style }: Props) {
  const frame = useRef<MapFrameHandle>(null);
  // Kept from the first render, because new HTML would reload the page at every move.
  const [html] = useState(() => mapPage(onMap(lng, lat)));
  /** How often the map has begun: a phone may end its page, and it starts where it was opened. */
  const [starts, setStarts] = useState(0);
  useEffect(() => {
    if (starts > 0) frame.current?.send(JSON.stringify(onMap(lng, lat)));
  }, [starts, lng, lat]);

  const hear = (message: string) => {
    if (message === 'ready') return setStarts((count) => count + 1);
    const centre = fieldsOf(readJson(message));
    const [x, y] = [centre.number('lng'), centre.number('lat')];
    // A message that doesn't yield both numbers is dropped.
    if (x !== undefined && y !== undefined) onMove(fromMap(x, y));
  };
  return (
    <View style={style}>
      <MapFrame html={html} onMessage={hear} ref={frame} title={t('mobile.module.devices.map')} />
    </View>
  );
}
