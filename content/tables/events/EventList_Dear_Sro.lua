require('shared/Sweethearts').WriteHeartScenes 'Ivo'
