-- Marks a tile that the player can reach, or has chosen for work.
(Include 'ui/hud/GroundFrame')('ActionArea', '#FFFFFF14', '#FFFBE8B0', 4)
