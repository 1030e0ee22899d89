// What can be done with another player who is in sight. For anybody else a notice says no.
#pragma once

namespace HeadActor {

void AddFriend(int id); // of the object
void ViewProfile(int id);

} // namespace HeadActor
