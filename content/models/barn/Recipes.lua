Recipe 'Fn_fed_0(%d)_01' 'models/barn/Hay'
Recipe 'Fn_fod_01_01' 'models/barn/Feed'
