// Pictures that stay loaded while others come and go.
#pragma once

void LoadIcon();         // the sheets of item and shop icons, and words that are read at once
void LoadDefaultModel(); // the bodies that stand in for those still on their way
