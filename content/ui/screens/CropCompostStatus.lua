-- Over a field while compost works there.
(Include 'ui/hud/FieldStatus')('CropCompostStatus', 0.8)
