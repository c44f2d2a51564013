Recipe 'Ob_fis_(%a+)_01_(%d+)' 'models/fish/Catch'
