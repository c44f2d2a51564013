(Include 'ui/hud/Marker')('ActionMarker', 'Hand')
