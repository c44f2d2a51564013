require('shared/Sweethearts').WriteHeartScenes 'Caspar'
