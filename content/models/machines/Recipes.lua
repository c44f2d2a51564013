-- By the level of the house.
Recipe 'Kitchen_Lv(%d)' 'models/machines/Kitchen'
