// A lost line takes answers with it: what the open windows asked as they and their pages were shown, they ask again.
#pragma once

enum WND : int;

void AskAgain();
std::vector<std::string>& Asked(WND window, bool byPage = false);
