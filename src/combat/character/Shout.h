#pragma once

#include <string_view>

class BaseChar;

// This shows one line of a group of random texts in a bubble over the speaker. A group without lines shows nothing.
void Shout(BaseChar& speaker, std::string_view group);
