Text 'COMPOST_NONE' { 'You have no compost that would do this soil any good.',
	'Du hast keinen Kompost, der diesem Boden guttäte.' }
Text 'COMPOST_RESTED' { 'This soil is rested and needs no compost.',
	'Dieser Boden ist ausgeruht und braucht keinen Kompost.' }
Text 'COMPOST_TITLE' { 'Which field needs compost?', 'Welches Feld braucht Kompost?' }
Text 'COMPOST_SPREAD' { 'Spread', 'Ausbringen' }

-- Beside the button that starts the work.
Text 'WORK_Plow' { 'Hoe', 'Hacken' }
Text 'WORK_Plant' { 'Sow', 'Säen' }
Text 'WORK_Watering' { 'Water', 'Gießen' }
Text 'WORK_Fertilize' { 'Fertilise', 'Düngen' }
Text 'WORK_Harvest' { 'Harvest', 'Ernten' }
Text 'WORK_Weeding' { 'Weed', 'Jäten' }
Text 'WORK_SetFarmItem' { 'Put up', 'Aufstellen' }
Text 'WORK_UnSetFarmItem' { 'Take down', 'Abbauen' }
Text 'WORK_KillCrop' { 'Clear', 'Entfernen' }
Text 'WORK_CrushStone' { 'Break', 'Zerschlagen' }
Text 'WORK_WaterCharge' { 'Fill the can', 'Kanne füllen' }
Text 'WORK_Compost' { 'Compost', 'Kompost' }
Text 'WORK_Pick' { 'Pick', 'Pflücken' }
Text 'WORK_CutTree' { 'Chop', 'Fällen' }
Text 'WORK_GrassCut' { 'Mow', 'Mähen' }
Text 'WORK_Fishing' { 'Fish', 'Angeln' }
