-- A place at which finds grow. Each find gets its item's model as a child.
Object 'Colony' { FieldPopItemColonyEntity { item = 'Assets/field/Find.prefab' } }
