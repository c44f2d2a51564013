-- Marks the field that the compost menu points at.
(Include 'ui/hud/GroundFrame')('CropFieldArea', '#FFE88A40', '#FFE88AFF', 14)
