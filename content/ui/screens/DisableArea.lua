-- Marks a field that can't take compost.
(Include 'ui/hud/GroundFrame')('DisableArea', '#D5564630', '#D55646C0', 14)
