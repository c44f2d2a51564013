-- The story's beats from the third chapter on, in order. The chapters' files are plain data, which the scripts, the
-- tables, the texts and the village's triggers all read; ../../README.md says what they hold. `Read` gives one by its
-- name.
--
-- Each beat gets its chapter and number, the uid of its event, its flag and that of the beat before, and the keys of
-- its requests: the lead, which says where it begins, and the task. One that waits for a full bottle has a second lead for
-- when it is.
return function(Read)
	local beats = {}
	for chapter = 3, 10 do
		local written = Read(('Chapter%02d'):format(chapter))
		for number, beat in ipairs(written) do
			beat.chapter, beat.number, beat.name = chapter, number, chapter .. '.' .. number
			beat.isLast = number == #written
			beat.event, beat.handInEvent = 1000 * chapter + number, 1000 * chapter + 100 + number
			beat.flag = 200 + 10 * chapter + number
			beat.before = number > 1 and beat.flag - 1 or 200 + chapter - 1
			beat.taskKey = ('Que_Ch%02d_%02d'):format(chapter, number)
			beat.leadKey = ('Que_Ch%02d_%02d'):format(chapter, 5 + number)
			beat.fullKey = beat.by == 'full' and ('Que_Ch%02d_10'):format(chapter) or nil
			table.insert(beats, beat)
		end
	end
	return beats
end
