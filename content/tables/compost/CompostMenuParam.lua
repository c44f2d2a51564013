for _, field in ipairs(require 'shared/Fields') do
	Row { field = field.key, camera = field.view, panorama = field.overview }
end
