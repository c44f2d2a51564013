(Include 'ui/hud/Marker')('NoEntryMarker', 'NoEntry')
