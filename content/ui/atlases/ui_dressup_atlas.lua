SpriteAtlas { folders = { 'Assets/ui/people' } }
