require('shared/Sweethearts').WriteHeartScenes 'Toni'
