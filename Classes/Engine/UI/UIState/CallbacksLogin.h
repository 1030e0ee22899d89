// What the player answers before he is in the game: about its end, an update, and what couldn't be downloaded.
#pragma once

void OnBackLogin();
void OnCloseGame();
void OnVersionUpdata();
void OnDownLoad();
void OnContinueUnzip();
void OnContinueEnterGame();
