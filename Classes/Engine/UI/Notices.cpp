#include "Engine/UI/Notices.h"

#include "NotYet.h"

void AddNotice(const CNotice&) NOT_YET(AddNotice)
void RemoveAllRelativeGuildInformation() NOT_YET(RemoveAllRelativeGuildInformation)
