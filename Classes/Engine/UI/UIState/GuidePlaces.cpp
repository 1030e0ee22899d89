#include "GuidePlaces.h"

#include "NotYet.h"

std::string getCtrl(const NoobGuideStep&, std::string_view, GUIDE_NAME) NOT_YET(getCtrl)
