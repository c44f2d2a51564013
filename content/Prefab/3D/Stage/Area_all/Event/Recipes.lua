Recipe 'MyHouse_Lv([1-3])' 'models/buildings/PlayerHouse'
Recipe 'MyBarn_Lv([0-3])' 'models/buildings/PlayerBarn'
