-- The village behind the title.
Include 'Scenes/VillageSample'
