-- The colours that a new player chooses from, in the order of the choices.
return {
	skins = { '#F3C6A2', '#FBDDC6', '#E0AC7E', '#C48A5E', '#9A6644', '#6E4832' },
	hairs = {
		'#8A5A3A', '#54392E', '#2F2A31', '#B9824A', '#EBC878', '#F3E6C4', '#D46A36',
		'#A33F34', '#BDB8B6', '#EE9FB2', '#9678C0', '#5583BC', '#4FA39A', '#7FA352',
	},
	eyes = {
		'#8A5A38', '#4A3630', '#B98A3C', '#8F9444', '#58A05E', '#3F9C98', '#6FB4DC',
		'#4876C4', '#3C4680', '#8F6CC4', '#DC86A8', '#BC4A44', '#8E98A4', '#E0B840',
	},
}
