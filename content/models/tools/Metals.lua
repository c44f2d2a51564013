-- The metal of a tool by its level: old, copper, iron, silver, gold.
return { '#8C9496', '#D9844E', '#5F6B7C', '#E2E9F0', '#F5C53F' }
