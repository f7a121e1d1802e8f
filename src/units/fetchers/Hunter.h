#pragma once

#include "units/fetchers/Fetcher.h"

// A `Hunter` comes down at night for the squad and nobody else, and follows it wherever it goes on the map.
class Hunter : public Fetcher {
 public:
  void SetTarget(BaseObject* target) override;
  bool CheckCamera() const override { return false; }

 protected:
  // The usual search settles on the nearest foe of any camp, whom a hunter would refuse. This one looks past them.
  BaseChar* Search() const override;
};
