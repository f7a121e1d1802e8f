/*
 * Holds the store ids of four games as fields, with a getter and a handler for each. A handler
 * asks its getter for the id and never reads the field itself, so the choice of id stays in one
 * place.
 */
#pragma once

#include <string>

#include "presentation/windows/UIWindow.h"

// This window lists the studio's other games, each with a link to its page in the store.
class UIWindowHarrowmere : public UIWindow {
 public:
  std::string AOS_APP_ID_Corvane, IOS_APP_ID_Corvane, AOS_APP_ID_Taliskor, IOS_APP_ID_Taliskor, AOS_APP_ID_Cindervale,
      IOS_APP_ID_Cindervale, AOS_APP_ID_Quillfen, IOS_APP_ID_Quillfen;
  FIELDS_AFTER(UIWindow, AOS_APP_ID_Corvane, IOS_APP_ID_Corvane, AOS_APP_ID_Taliskor, IOS_APP_ID_Taliskor,
               AOS_APP_ID_Cindervale, IOS_APP_ID_Cindervale, AOS_APP_ID_Quillfen, IOS_APP_ID_Quillfen)
  OPERATIONS_AFTER(UIWindow, OnCorvane, OnTaliskor, OnCindervale, OnQuillfen)

  const std::string& AppID_Corvane() const { return AOS_APP_ID_Corvane; }
  const std::string& AppID_Taliskor() const { return AOS_APP_ID_Taliskor; }
  const std::string& AppID_Cindervale() const { return AOS_APP_ID_Cindervale; }
  const std::string& AppID_Quillfen() const { return AOS_APP_ID_Quillfen; }

  // The handlers are also named in `OPERATIONS_AFTER`, so a new or renamed one has to be changed
  // there too.
  void OnCorvane();
  void OnTaliskor();
  void OnCindervale();
  void OnQuillfen();
};
