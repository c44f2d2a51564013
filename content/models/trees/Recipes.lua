Recipe 'Frt_itm_.+' 'models/trees/Fruit'
Recipe '(%a%a%a)_01_0([1-3])' 'models/trees/Timber'
