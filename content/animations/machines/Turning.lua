-- The keys of a part that turns once about its x axis in so many seconds, at an even pace.
return function(part, seconds)
	local keys = {}
	for step = 0, 12 do keys[step + 1] = At(seconds * step / 12) { [part] = {step * 30, 0, 0} } end
	return keys
end
