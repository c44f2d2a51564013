-- Adds to a looping clip that a part turns once about its x axis, at an even pace.
return function(part, clip)
	for step = 0, 12 do table.insert(clip, At(clip.length * step / 12) { [part] = {step * 30, 0, 0} }) end
	return clip
end
