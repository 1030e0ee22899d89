// What buttons and double taps do with an own item. Whatever is refused says why.
#pragma once

void UseItem(int64_t id); // or puts it on
bool UseFirst(int tid);   // of those in the bag, as it is; false: there is none
void TakeOffItem(int64_t id);
void OnUseStone(int64_t stone);               // sets it into the piece that the page of soul stones shows
void ChangeEquip(int kind, int64_t worn = 0); // offers what he could wear there
void ChangeHeroEquip(int hero, int kind, int64_t worn = 0);
void SplitItem(int64_t id);   // asks how many
void DropItem(int64_t id);    // asks first
void SellItem(int64_t id);    // asks first, with what it brings
void ConsignItem(int64_t id); // asks for how much, if there is a place on the market
void ShowInChat(const std::string& link);
void LogMissingItems(); // cells of the bag that name a thing nobody knows

// In the bag, with a notice. What can be stacked may join its like, and soul stones lie in a store of their own.
bool RefusedWithoutRoom(int tid = 0);
