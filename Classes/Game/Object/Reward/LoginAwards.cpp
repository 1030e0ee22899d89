#include "LoginAwards.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UITexts.h"

int LoginAwards::Today() const
{
    const CServerTime now = ServerNow();
    CDateTime first;
    getDate(created, first);
    return GetNumberOfDaysBetweenTwoDates({now.year, now.month, now.day}, first) + 1;
}

bool LoginAwards::IsOver(int days) const { return Today() >= days && FirstReady(days) == 0; }
