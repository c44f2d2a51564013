SpriteAtlas { folders = { 'Assets/ui/icons', 'Assets/ui/guides' } }
