// What testers type into the chat window. It works anywhere in a line, and the line isn't sent.
#pragma once

bool OnGMCmd(std::string_view text); // whether there was one
