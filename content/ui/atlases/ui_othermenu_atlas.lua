SpriteAtlas { folders = { 'Assets/ui/achievements', 'Assets/ui/tips' } }
