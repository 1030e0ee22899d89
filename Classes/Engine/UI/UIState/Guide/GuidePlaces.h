// Where a lesson finds what has no fixed place: "Grid_<INT:@BagItemID>" is the cell of the bag that has the item.
#pragma once

struct NoobGuideStep;

enum GUIDE_NAME { NAME_ToShow, NAME_ToMatch }; // the control to point at, or the one that was touched

// Empty where there is no such place. What stands for no control at all, as "@OnShow", stays as it is.
std::string getCtrl(const NoobGuideStep& step, std::string_view name, GUIDE_NAME use);
