for key in pairs(TitleBgCamEnvSettings) do
	Row(key) { name = key }
end
