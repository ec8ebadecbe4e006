/*
 * Lists the heroes of the chosen group as cards and presents the first of them on the book's
 * stage. Init builds the full list, and menu.Show then calls OnMenuClick at once, which narrows
 * the list and fills the scroll. When the hero catalog is there, the dots are set and the cards
 * refreshed, since their colours depend on it. Touching a card leaves for the hero view.
 */
using Host;
using Qel.Scene;
using Qel.Shared;
using static Kit;
using HeroLogic = Qel.Logics.Hero;

/// <summary>Every hero there is; those whom the player has never had are grey.</summary>
[Template("uis/kor/lobby/illustratedbook_herobook")]
public class uIllustratedBook_Hero : uIllustratedBook_BaseUI, ILook
{
    private const int AllGroups = -1, AllText = 32000;

    [Ui] private InfiniteScroll<uIllustratedBook_HeroSlot> heroScroll_;

    private List<UnitTable> heroAllList_ = [], currentHeroList = [];
    private int currentGroup, scrollPos_;

    Box ILook.Look() => ListOf(out heroScroll_);

    public override void Init(BookMenu menu, int tapNumber, int scrollPos)
    {
        // Kept as a list because it is searched for each unit below.
        var groups = GroupsOf(HeroGroup).ToList();
        // Growth materials, units below the Battle step and units in none of the hero groups are
        // left out. The highest tier comes first, and the higher key value decides within a tier.
        heroAllList_ =
        [
            .. UnitTable
                .table_.Values.Where(unit =>
                    !unit.eBattleType.IsGrowthMaterial()
                    && unit.DevStep >= (int)DevStep.Battle
                    && groups.Exists(group => IsIn(unit, group.Index))
                )
                .OrderByDescending(static unit => (unit.Tier, unit.KeyValue)),
        ];
        // Must be set before menu.Show, which calls OnMenuClick before it returns.
        scrollPos_ = scrollPos;
        // Groups without a listed hero get no entry. The entry for all stands first and is thus
        // the choice when tapNumber matches no group.
        menu.Show([(AllGroups, AllText.zorLevelString()),
            .. groups
                .Where(group => heroAllList_.Exists(unit => IsIn(unit, group.Index)))
                .Select(static group => (group.Index, group.GroupName.zorLevelString()))],
            tapNumber, OnMenuClick);
        WithHeroCatalog(() =>
        {
            // The catalog may arrive after the page has been destroyed.
            if (this == null) return;
            // The entry for all gets an empty set of keys; each hero counts only under its own
            // groups.
            menu.SetNotifications(
                eNotificationType.Book_AddHeroCostumeSlot,
                group => heroAllList_.Where(unit => group != AllGroups && IsIn(unit, group))
            );
            heroScroll_.Refresh();
        });
    }

    private void OnMenuClick(int index)
    {
        (currentGroup, currentHeroList) = (index, heroAllList_.FindAll(unit => index == AllGroups || IsIn(unit, index)));
        Fill(heroScroll_, currentHeroList.Count, OnCallback_ScrollItemSetup, scrollPos_);
        // The saved row holds only for the group the book opens with; a group chosen later begins
        // at the top.
        scrollPos_ = 0;
        if (currentHeroList.Count > 0) Book.Present(currentHeroList[0]);
    }

    private void OnCallback_ScrollItemSetup(int index, uIllustratedBook_HeroSlot slot)
    {
        if (index < currentHeroList.Count) slot.Init(currentHeroList[index], currentGroup, heroScroll_);
    }
}

public class uIllustratedBook_HeroSlot : Component, ILook
{
    [Ui] private Transform place_;

    private uItemCard? itemSlot_;
    private InfiniteScroll<uIllustratedBook_HeroSlot>? scroll_;
    private int unit_, groupIndex_;

    Box ILook.Look() => Place(out place_).Width(150).Height(201);

    /// <summary>A unit's looks with all his stars.</summary>
    internal static UnitSkinTable LooksOf(UnitTable unit) =>
        UnitSkinTable.GetData(unit.EvolveSkin > 0 ? ItemTable.GetData(unit.EvolveSkin).TypeValue : unit.Skin);

    public void Init(UnitTable unit, int groupIndex, InfiniteScroll<uIllustratedBook_HeroSlot> scroll)
    {
        (unit_, groupIndex_, scroll_) = (unit.Index, groupIndex, scroll);
        // The scroll gives a slot one unit after another, so the card is made once and kept.
        // OnClick reads the fields, so it need not be bound again.
        if (itemSlot_ == null) (itemSlot_ = uItemCard.CreateUI(place_, uItemCard.Size.HeroBook)!).onClick_ = OnClick;
        uItemCardFunc.InitHero(itemSlot_!, unit.Index, applyMaxStar: true);
        // LooksOf follows EvolveSkin to an item whose TypeValue is the skin, and takes the unit's
        // own Skin when EvolveSkin is 0.
        itemSlot_!.SetHeroPortrait(LooksOf(unit).Icon);
        itemSlot_.SetName(unit.Name.zorLevelString());
        itemSlot_.SetNickName(LooksOf(unit).Title.zorLevelString());
        itemSlot_.SetPortraitColor(HeroLogic.instance.ExistCatalogHero(unit.Index) ? QelColor.White : QelColor.Gray);
    }

    public void OnClick()
    {
        UIManager.CloseUIAll(eUILayer.layer_popup);
        // The scroll position is read at the touch, not when the slot was filled, so it tells
        // where the list stands now.
        SceneManager.instance!.ChangeView(
            eMainViewType.HeroBookView,
            new Qel.View.Action.HeroBook.HeroInfoProperty(unit_, groupIndex_, scroll_!.ScrollPos)
        );
    }
}
