SpriteAtlas { folders = { 'Assets/ui/tips' } }
