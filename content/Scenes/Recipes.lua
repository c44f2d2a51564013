Recipe 'PCRoom_Lv([1-3])' 'village/rooms/Home'
Recipe 'PCRanch_Lv([1-3])' 'village/rooms/Barn'
Recipe 'Tournament_0([1-3])' 'contests/Course'
