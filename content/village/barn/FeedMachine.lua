-- In every barn it stands beside the door.
return { (Include 'models/machines/FeedMachine') {2.3, 0, -0.6} }
