-- Over each field in the compost menu.
(Include 'ui/hud/FieldStatus')('CropStatus', 1)
