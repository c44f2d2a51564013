-- The round letters of all screens. The others lend what it hasn't got: Japanese, arrows, stars and hearts.
Font { files = { 'Quicksand-Bold.ttf', 'DejaVuSans-Bold.ttf', 'MTLmr3m.ttf' } }
