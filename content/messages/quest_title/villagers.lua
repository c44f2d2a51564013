for stem, lines in pairs(Include('requests/All').texts) do
	Text(stem .. '_TITLE') { lines[1], lines[2] }
end
