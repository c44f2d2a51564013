-- Lets a script wait.
local wait = {}

-- These end at once while the scene is being skipped.
function wait.Seconds(seconds)
	LuaManager.WaitTime(seconds, 'main')
	coroutine.yield()
end

function wait.Until(query)
	LuaManager.WaitUntil(query, 'main')
	coroutine.yield()
end

-- For what has to be over before anything can go on: a load, a journey, a menu, an answer.
function wait.For(query)
	LuaManager.WaitUntilOnSkip(query, 'main')
	coroutine.yield()
end

function wait.Frame()
	LuaManager.WaitNextFrame('main')
	coroutine.yield()
end

function wait.IsSkipping() return not LuaManager.CheckPlayThisNode(0) end

return wait
