Recipe 'Photo_(.+)' 'models/photos/Photo'
