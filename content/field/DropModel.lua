-- An item that lies on the ground. It gets the item's model as a child.
Object 'DropModel' { active = false, DropIconItem3DEntity {} }
