(Include 'ui/hud/Marker')('MoveMarker', 'ArrowDown')
