require('shared/Sweethearts').WriteHeartScenes 'Nils'
