/*
 * Handles the buttons of the games list: each handler passes the id of its own game to the store
 * helper.
 */
#include "flow/info/UIWindowHarrowmere.h"

#include "flow/start/StoreHelper.h"

COMPONENT(UIWindowHarrowmere);

void UIWindowHarrowmere::OnCorvane() { StoreHelper::OpenStore(AppID_Corvane()); }
void UIWindowHarrowmere::OnTaliskor() { StoreHelper::OpenStore(AppID_Taliskor()); }
void UIWindowHarrowmere::OnCindervale() { StoreHelper::OpenStore(AppID_Cindervale()); }
void UIWindowHarrowmere::OnQuillfen() { StoreHelper::OpenStore(AppID_Quillfen()); }
