/*
 * Drives a scrolling list of strings in a view 200 high with rows of 40. The fixture writes the
 * templates, loads a pool with the row prefab and makes the list; a test then fills DataList and
 * calls InitList or UpdateList, which binds rows to records. A row keeps the text it was bound to
 * and counts how often it was found, so the tests read binding and scrolling from the rows
 * themselves.
 */
#include <gmock/gmock.h>

#include "presentation/windows/BaseLayoutItem.h"
#include "presentation/windows/UIWindowScrollView.h"
#include "tests/Content.h"
#include "tests/engine/ui/UiFixture.h"

using testing::ElementsAre;

namespace {

struct ListedRow : BaseLayoutItem {
  std::string Shown;
  int Found = 0;
  using BaseLayoutItem::Init;
  void Init(UIWindow* window, Object* parent, int index, const std::string& record) {
    BaseLayoutItem::Init(window, parent, index, record);
    Shown = record;
  }
  void Finded() override { ++Found; }
};
COMPONENT(ListedRow);

struct ListWindow : UIWindowScrollView<std::string, ListedRow> {
  std::vector<int> Clicked;
  void OnItemAction(int index) override {
    Clicked.push_back(index);
    // Rebuilds the rows while the tap on one of them is still being handled, so that row may be
    // rebound or replaced before its own call returns.
    UpdateList(true, false);
  }
};
COMPONENT(ListWindow);

// A view of 5 rows.
class ListTest : public UiTest {
 protected:
  ListTest() {
    content_.Write("Prefab/ListedRow.xml",
                   R"(<ListedRow Button.click="Click" UiImage.tint="#FFFFFF" UiRect.size="200, 40"/>)");
    content_.Write("Prefab/Pool.xml", R"(<ObjectPool dataList="Prefab/ListedRow 1"/>)");
    content_.Write("List.xml", R"(
      <ListWindow>
        <ScrollView name="scrollView" UiRect.size="200, 200">
          <VerticalLayout name="content" ContentFitter.height="true" UiRect.anchors="0, 1, 1, 1" UiRect.size="0, 0"/>
        </ScrollView>
        <Object name="noList"/>
      </ListWindow>)");
    Template::Make("Prefab/Pool")->Get<ObjectPool>()->Load();
    list_ = Template::Make("List", &Root)->Get<ListWindow>();
  }

  void Records(int count) {
    list_->DataList.clear();
    for (int i = 0; i < count; ++i) list_->DataList.push_back("record " + std::to_string(i));
  }
  // The first and the last record that have a row.
  std::pair<std::string, std::string> Bound() const {
    return {list_->LayoutItemList.front()->Shown, list_->LayoutItemList.back()->Shown};
  }

  Content content_;
  Ref<ListWindow> list_;
};

TEST_F(ListTest, BuildsAsManyRowsAsItNeeds) {
  struct Case {
    int Records, Start;
    bool ForceMax;
    size_t Rows;
    int First;
  };
  // With 40 records, a start at 30 leaves only 10 below it, so the window slides back to 40 - 18 =
  // 22 and ends at the last record. ForceMax builds a row for every record, 3 records need only 3
  // rows, and a start of -1 counts as 0.
  for (const Case& c : {Case{40, 0, false, 18, 0}, Case{40, 30, false, 18, 22}, Case{40, 30, true, 40, 0},
                        Case{3, 0, false, 3, 0}, Case{40, -1, false, 18, 0}}) {
    Records(c.Records);
    list_->InitList(c.Start, c.ForceMax, false);
    ASSERT_EQ(list_->LayoutItemList.size(), c.Rows);
    const auto record = [](int index) { return "record " + std::to_string(index); };
    EXPECT_EQ(Bound(), std::pair(record(c.First), record(c.First + static_cast<int>(c.Rows) - 1)));
    // DataTracker leads from a record's index to its place among the rows: with the first row at
    // 22, record 24 is at 2.
    EXPECT_EQ(list_->DataTracker[c.First + 2], 2);
    EXPECT_FALSE(list_->NoList->Active());
  }
  Records(0);
  list_->UpdateList(true, true);
  EXPECT_TRUE(list_->LayoutItemList.empty() && list_->NoList->Active());
}

TEST_F(ListTest, ShortListsMayStandInTheMiddle) {
  const auto topOfFirst = [&](bool automatic) {
    Records(3);
    list_->UpdateList(true, automatic);
    return list_->LayoutItemList[0]->Host().Position().y;
  };
  // Three rows take 120 of the 200; half of the 80 left over is the 40 by which the first row
  // moves.
  EXPECT_FLOAT_EQ(topOfFirst(false) - topOfFirst(true), 40);
}

TEST_F(ListTest, ScrollsToARecord) {
  Records(40);
  list_->UpdateList(true, true);
  EXPECT_EQ(list_->GetDragAmount(), 0);
  list_->MoveIndex(7);
  // 40 rows are 1600 high, so 1400 can scroll past the view; record 7 starts at 280, and 280 /
  // 1400 = 0.2.
  EXPECT_FLOAT_EQ(list_->GetDragAmount(), 0.2f);
  EXPECT_EQ(list_->GetLayoutItem(7)->Found, 1);
  list_->MoveIndex(39);
  // Record 39 starts at 1560, past the 1400 that can be scrolled, so the amount stops at 1.
  EXPECT_EQ(list_->GetDragAmount(), 1);
  Records(3);
  list_->UpdateList(true, true);
  list_->MoveIndex(0);
  EXPECT_EQ(list_->GetLayoutItem(0)->Found, 1) << "nothing to scroll";
  EXPECT_EQ(list_->GetData(3), "");
}

TEST_F(ListTest, AClickMayBuildTheListAnew) {
  Records(40);
  list_->UpdateList(true, true);
  Tap(list_->LayoutItemList[2]->Host().Position());
  // The first tap has already rebuilt the list, so the position is read afresh from
  // LayoutItemList.
  Tap(list_->LayoutItemList[1]->Host().Position());
  EXPECT_THAT(list_->Clicked, ElementsAre(2, 1));
}

}  // namespace
