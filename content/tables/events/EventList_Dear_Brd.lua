require('shared/Sweethearts').WriteHeartScenes 'Hedda'
