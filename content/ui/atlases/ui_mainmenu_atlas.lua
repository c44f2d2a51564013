SpriteAtlas { folders = { 'Assets/ui/items', 'Assets/ui/animals', 'Assets/ui/people' } }
