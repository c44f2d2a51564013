-- Explains why there are two copies of the saved games.
(Include 'ui/LongText')('CloudSaveDialog', { order = 1060, title = 'CLOUD_SAVE_TITLE', height = 620 })
