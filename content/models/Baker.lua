-- A baker for the title's village and for samples, who stands for show.
Copy 'Assets/models/people/Wmn08.prefab' 'Baker' { Rigidbody { kinematic = true } }
