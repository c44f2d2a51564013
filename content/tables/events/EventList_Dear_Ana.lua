require('shared/Sweethearts').WriteHeartScenes 'Trudy'
