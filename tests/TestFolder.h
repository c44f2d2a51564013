#pragma once

#include <string>

// Where this run of the tests may write; gone when it ends. It ends with a "/".
const std::string& TestFolder();
