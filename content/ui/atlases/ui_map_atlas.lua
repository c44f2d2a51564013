SpriteAtlas { folders = { 'Assets/ui/map' } }
