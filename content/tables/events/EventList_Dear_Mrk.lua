require('shared/Sweethearts').WriteHeartScenes 'Paloma'
