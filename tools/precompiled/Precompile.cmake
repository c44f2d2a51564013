# precompile(TARGET HEADER [OPTIONS…]) lets a target's sources start from a precompiled header.
#
# The header lies in the user's cache under a name that follows from its text and options, so all work trees
# compile with the same file and ccache finds one tree's results for the next. CMake's own precompiled
# headers lie in each build folder, which loses every such hit.
function(precompile target header)
	get_directory_property(options COMPILE_OPTIONS)
	set(compile ${CMAKE_CXX_COMPILER} -std=c++20 ${options} ${ARGN})
	file(GLOB headers ${CMAKE_CURRENT_FUNCTION_LIST_DIR}/*.h)
	set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${headers})
	set(identity "${compile} ${CMAKE_CXX_COMPILER_VERSION} ${header}")
	foreach(file ${headers})
		file(READ ${file} text)
		string(APPEND identity "${text}")
	endforeach()
	string(MD5 identity "${identity}")

	set(cache ${CMAKE_BINARY_DIR})
	if(DEFINED ENV{XDG_CACHE_HOME})
		set(cache $ENV{XDG_CACHE_HOME})
	elseif(DEFINED ENV{HOME})
		set(cache $ENV{HOME}/.cache)
	endif()
	set(folder ${cache}/dellby/precompiled/${identity})
	set(pch ${folder}/${header}.pch)

	# Clang refuses the file when a header has changed since; then it is made anew. The build looks at the system's
	# headers, too, this check only when asked to.
	file(LOCK ${folder} DIRECTORY GUARD FUNCTION)
	execute_process(COMMAND ${compile} -include-pch ${pch} -Xclang -fmodules-validate-system-headers
			-fsyntax-only -x c++ /dev/null
		RESULT_VARIABLE refused OUTPUT_QUIET ERROR_QUIET)
	if(refused)
		file(COPY ${headers} DESTINATION ${folder})
		execute_process(COMMAND ${compile} -fpch-instantiate-templates -x c++-header ${folder}/${header} -o ${pch}
			COMMAND_ERROR_IS_FATAL ANY)
	endif()
	# Without the file, or with newer libraries, the next build comes here again.
	execute_process(COMMAND ${compile} -M -x c++-header ${folder}/${header} OUTPUT_VARIABLE makefile
		COMMAND_ERROR_IS_FATAL ANY)
	string(REPLACE "\\\n" "" makefile "${makefile}")
	separate_arguments(read UNIX_COMMAND "${makefile}")
	list(POP_FRONT read)
	# An updated package's files are often older than the last build, so its installation counts, too.
	file(GLOB installations /var/lib/dpkg/status)
	set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${pch} ${read} ${installations})
	target_compile_options(${target} PRIVATE ${ARGN} "SHELL:-include-pch \"${pch}\"")
endfunction()
