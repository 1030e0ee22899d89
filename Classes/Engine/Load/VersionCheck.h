// Whether the server wants a newer client than this one.
#pragma once

bool IsUpdateVersion(const std::stop_token&); // waits for the network: for workers
