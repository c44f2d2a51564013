for _, request in ipairs(Include('tables/shared/Beats').Requests) do Text(request.key .. '_DESC') (request.text) end
