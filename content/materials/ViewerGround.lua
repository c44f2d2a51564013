Material 'ViewerGround' { shader = 'ViewerGround' }
