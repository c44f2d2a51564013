Recipe '(Photo)_(.+)' 'models/photos/Photo'
Recipe '(Tip)_(.+)' 'models/photos/Photo'
