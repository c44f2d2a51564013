-- How the details are laid out: 0 title, times and text; 1 title; 3 the wedding's texts.
Row 'Birthday' { type = 1 }
Row 'Wedding' { type = 3 }
