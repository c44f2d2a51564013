for _, name in ipairs(require 'shared/MapNames') do
	Row(name.key) { type = name.kind, textId = name.text }
end
