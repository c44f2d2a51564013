-- Plain texts.
Font { files = { 'Quicksand-Bold.ttf', 'DejaVuSans-Bold.ttf', 'MTLmr3m.ttf' } }
