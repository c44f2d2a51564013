for chapter = 1, 10 do Row(chapter) { title = 'CHAPTER_TITLE_' .. chapter } end
