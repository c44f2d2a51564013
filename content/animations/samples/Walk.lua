-- Walks on the spot; for those who are carried.
Include 'animations/people/Moving'
Layer 'Body' { State 'Walk' { clip = 'walk' } }
