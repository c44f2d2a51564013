-- What a cook is called who has made a dish so often.
Text 'COOK_RANK_1' { 'First try', 'Erster Versuch' }
Text 'COOK_RANK_2' { 'Getting there', 'Wird schon' }
Text 'COOK_RANK_3' { 'Practised', 'Geübt' }
Text 'COOK_RANK_4' { 'By heart', 'Aus dem Kopf' }
Text 'COOK_RANK_5' { 'In your sleep', 'Im Schlaf' }
