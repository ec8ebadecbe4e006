/*
 * Holds two lists of costumes, one for an owned hero and one for the hero book, both built from
 * the same slots. In the owned tab a click on a slot does not change the list directly: it sends a
 * HeroSkinNotify, and the handler stores the choice, redraws the slots and scrolls to the chosen
 * one. OnUseSkin then asks the server to wear it, unless a reason speaks against it. The book list
 * follows messages of its own and offers nothing to wear.
 */
using Host;
using Qel;
using Qel.Consts;
using Qel.Shared;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using ItemLogic = Qel.Logics.Item;

/// <summary>The costumes of an owned hero. Choosing one tries it on; leaving puts the worn one back.</summary>
[Template("uis/kor/lobby/herodetailinfo_skinchange_new")]
public class uHeroInfos_Skins() : HeroTab(uHeroInfos.HeroSkins), ILook
{
    private const int ChangedText = 1040001, WornText = 1040002, NotOwnedText = 1040003, NeedStarsText = 1040015;

    [Ui] private ScrollRectEx scroll_;

    private readonly List<uHeroSkinSlot> skinSlots_ = [];
    /// <summary>
    /// The costume being tried on, which may differ from the worn one in hero.Skin; 0 when there is
    /// no hero.
    /// </summary>
    private int selectedSkin_;

    Box ILook.Look() => Column(Scroll(out scroll_)).As(out window_);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<HeroSkinNotify>(OnHeroSkinNotify);
        // Passes a choice made elsewhere on to HeroSkinNotify, the channel that the slots use for
        // clicks.
        Listen<SelectCostumeSkinSlot>(static message => HeroSkinNotify.OnSelectCostumeSkin(message.skinIndex, message.itemIndex));
    }

    protected override void Begin()
    {
        // Each start begins at the worn costume, so a choice tried on earlier is forgotten.
        selectedSkin_ = Shown?.Skin ?? 0;
        Refresh();
        ScrollTo(scroll_, null);
    }

    public override void SetWindow(bool isActive)
    {
        // Sent only when a shown tab is being hidden with another costume tried on. It comes
        // before the base call so that IsShow still tells the state being left.
        if (IsShow && !isActive && Shown is { } hero && hero.Skin != selectedSkin_) HeroSkinNotify.OnRecorverySkin(hero.Skin);
        base.SetWindow(isActive);
    }

    public override void Refresh()
    {
        if (Shown is not { } hero) return;
        MarkAsSeen(hero.HeroUnit);
        var skins = HeroHelper.GetUnitSkinTable(hero.HeroUnit);
        uHeroSkinSlot.Fill(scroll_, skinSlots_, skins, (slot, skin) =>
        {
            // The order matters: Init hides all the marks, SetSelected stores the choice, and
            // SetMarks reads that choice to pick a mark.
            slot.Init(uHeroInfos.HeroInfoType.HeroInfos, skin, HeldItem(skin), hero.Tier);
            slot.SetSelected(skin == selectedSkin_);
            // The first costume in the unit's list counts as owned without an item.
            slot.SetMarks(skin == hero.Skin, skin == skins[0] || HeldItem(skin) > 0, OnUseSkin);
        });
    }

    /// <summary>An awakened hero wears what was made for him before.</summary>
    internal static void MarkAsSeen(int unit)
    {
        // The mark for new costumes is cleared twice, under the unit's own index and under its
        // group's.
        Qel.Logics.Notification.instance.DeleteAddNewHeroCostume(unit);
        Qel.Logics.Notification.instance.DeleteAddNewHeroCostume(UnitTable.GetData(unit).Group);
    }

    /// <summary>
    /// Finds the item index of a costume among the items held; 0 means that the player has none.
    /// </summary>
    private static int HeldItem(int skin) =>
        ItemLogic.instance.GetItemListByItemType(ItemType.Skin, true).Find(item => item.ItemTable!.TypeValue == skin).ItemTable?.Index ?? 0;

    private void OnHeroSkinNotify(HeroSkinNotify message)
    {
        // Putting the worn costume back is skipped, as it is sent on leaving and must not change
        // the choice or redraw the list.
        if (!IsShow || message.Notify == HeroSkinNotify.eNotify.RecoverySkin) return;
        selectedSkin_ = message.SkinIndex;
        // Has to precede the search below, because it is Refresh that sets IsSelected on the
        // slots.
        Refresh();
        if (message.Notify == HeroSkinNotify.eNotify.UseSkin) Toast(ChangedText);
        var chosen = skinSlots_.Find(static slot => slot.IsSelected);
        if (message.Notify != HeroSkinNotify.eNotify.SelectSkin || chosen == null) return;
        StartTask(GlideTo(scroll_, chosen));
        if (message.IsCostumeSelect) chosen.SetCostumeEffect();
    }

    public void OnUseSkin()
    {
        if (Shown is not { } hero) return;
        // A hero's own look needs no item, so it passes the ownership test and is sent as item 0.
        bool isOwn = selectedSkin_ == hero.UnitTable.Skin || selectedSkin_ == HeroHelper.GetUnitSkinTable(hero.HeroUnit)[0];
        int item = isOwn ? 0 : HeldItem(selectedSkin_);
        // The first reason that fits wins, and 0 means none. A held item equal to EvolveSkin is
        // refused with NeedStarsText while Evolve is below MaxEvolve; after that only the rank
        // test for RankSkin is left. The own look leaves the chain before any item is tested.
        int refusal = hero.Seal ? SealedText
            : hero.Skin == selectedSkin_ ? WornText
            : isOwn ? 0
            : item < 1 ? NotOwnedText
            : item == hero.UnitTable.EvolveSkin && hero.Evolve < HeroConst.MaxEvolve ? NeedStarsText
            : item == hero.UnitTable.RankSkin && hero.Rank < HeroConst.MaxRank ? Texts.HighestRankFirst : 0;
        if (refusal != 0) Toast(refusal);
        else ClientCoroutine.Start(ProtocolLobby.RequestSkinChange, heroId_, item);
    }
}

/// <summary>The costumes of a hero of the book, only to look at.</summary>
[Template("uis/kor/lobby/herodetailinfo_skinchange_herobook")]
public class uHeroInfos_Skins_HeroBook : QelUIScenelet, ILook
{
    [Ui] private ScrollRectEx scroll_;

    private readonly List<uHeroSkinSlot> skinSlots_ = [];

    Box ILook.Look() => Scroll(out scroll_);

    /// <summary>The unit's costume that is on the stage, or else its own look.</summary>
    public static int SkinOnStage(int unitIndex)
    {
        // The stage may show another unit, so its costume counts only if it is in this unit's
        // list.
        var stage = SHeroInfoView.Current;
        return stage != null && HeroHelper.GetUnitSkinTable(unitIndex).Contains(stage.SkinIndex)
            ? stage.SkinIndex
            : UnitTable.GetData(unitIndex).Skin;
    }

    /// <summary>
    /// The slots are marked first, since the scroll target is found by IsSelected.
    /// </summary>
    protected override void OnEnabled() => Listen<HeroBookHeroSkinNotify>(message =>
    {
        Select(message.skinIndex);
        StartTask(GlideTo(scroll_, skinSlots_.Find(static slot => slot.IsSelected)));
    });

    protected override void OnDisabled() => ListenNoMore();

    public void Init(int unitIndex)
    {
        uHeroInfos_Skins.MarkAsSeen(unitIndex);
        // Item 0 is passed and SetMarks is not called, so the marks for worn, owned and wearable
        // stay hidden as Init leaves them.
        uHeroSkinSlot.Fill(scroll_, skinSlots_, HeroHelper.GetUnitSkinTable(unitIndex),
            (slot, skin) => slot.Init(uHeroInfos.HeroInfoType.HeroBook_HeroInfos, skin, 0, UnitTable.GetData(unitIndex).Tier));
        Select(SkinOnStage(unitIndex));
    }

    private void Select(int skin) => skinSlots_.ForEach(slot => slot.SetSelected(slot.SkinIndex == skin));
}
