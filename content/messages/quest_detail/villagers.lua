for stem, lines in pairs(Include('requests/All').texts) do
	Text(stem .. '_DESC') { lines[3], lines[4] }
	Text(stem .. '_THANKS') { lines[5], lines[6] }
end
