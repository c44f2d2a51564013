-- A farmer for the title's village and for samples, who stands for show.
Copy 'Assets/models/people/Men05.prefab' 'Farmer' { Rigidbody { kinematic = true } }
