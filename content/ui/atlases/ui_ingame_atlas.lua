SpriteAtlas { folders = { 'Assets/ui/icons', 'Assets/ui/items' } }
