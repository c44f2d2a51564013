-- The events with which villagers begin requests: { character = key, events = { uid, … } } for each.
NpcQuestStartEventListData { characters = {} }
