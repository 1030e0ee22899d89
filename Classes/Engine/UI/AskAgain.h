// A lost line takes answers with it: what the open windows asked as they were shown, they ask again.
#pragma once

void AskAgain();
