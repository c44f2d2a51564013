Recipe 'FishingGrounds([1-3])' 'contests/FishingGrounds'
