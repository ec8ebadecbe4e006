/*
 * Runs the town window from creation to destruction and answers its party, hero and back buttons.
 * OnCreateUI fills the prepared places with slots, main contents and buffs; OnShowUI refreshes
 * them all and starts listening, which OnHideUI and OnDestroyUI end again. Party holds the chosen
 * party, and partyIndex_ is a copy that SetPartyInfo reads anew. The hero himself is left to
 * heroes_, whose way of choosing decides which sign is visible. Canvases and effects are sorted by
 * fixed offsets from the window's own order.
 */
using System.Collections;
using DesignConfig;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;

/// <summary>The town's own window: the ways to all contents, the party's hero, events and what the player has at hand.</summary>
[Template("uis/kor/lobby/town_lobby"), Window(eUIType.lobby_Town, UILoadInfo.ParamFlag.main)]
public partial class uTownManager : UIBase
{
    private const int BadgeInterval = 120;

    [Set] private QelText partyNumber_ = null!;
    [Set] private List<SceneObject> partySteps_ = [];
    [Set] private SceneObject contents_ = null!;
    [Set] private uTownHeroes heroes_ = null!;
    [Set] private uTownWords words_ = null!;
    [Set] private List<SceneObject> iconsHeroSelectWay_ = [];
    [Set] private Canvas frameCanvas_ = null!, eventMenuCanvas_ = null!;
    [Set] private Transform fxPos1_ = null!;
    [Set] private Transform mainContentsPos_ = null!;
    [Set] private Transform? buffListPos_;
    [Set] private Button? heroSelect_;
    [Set] private CanvasGroup heroSelectGroup_ = null!;

    private readonly List<uTownContentSlot> contentSlot_ = [];
    private uTownMainContents? mainContents_;
    private uBuffList? buffList_;
    private ZORGlint? bgGlint_;
    private int partyIndex_;

    /// <summary>Whether no other window lies over the town's menus.</summary>
    public bool IsFree => Qel.GameTrigger.Tutorial.TutorialAction.IsOpen(contents_.Rect);

    public override IEnumerator OnCreateUI(object? param)
    {
        // One slot is tried per frame, which spreads the cost. A slot that can't be created is
        // left out, so contentSlot_ may be shorter than the configured count, and the numbers in
        // the names may have gaps.
        int count = GlobalDataConfig.Config.contentSlotCount;
        for (int i = 0; i < count; i++)
        {
            if (UIManager.CreateUIObject<uTownContentSlot>(contents_.Transform, 0) is { } slot)
            {
                slot.Name = $"towncontent{i}";
                contentSlot_.Add(slot);
            }
            yield return null;
        }
        offerwallBtn_.SetActive(Promotion.IsAvailableOfferwall());
        mainContents_ = UIManager.CreateUIObject<uTownMainContents>(mainContentsPos_);
        if (buffListPos_ != null) buffList_ = UIManager.CreateUIObject<uBuffList>(buffListPos_);
        yield return null;
    }

    /// <summary>The chat covers most of the menu, whose rest would peep out below it.</summary>
    public override void OnUIEventReceive(eUIState uiState, UIBase ui)
    {
        if (ui.UIType == eUIType.common_Chat) contents_.SetActive(!ui.IsShow);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Dungeon.instance.InitDungeonType();
        RefreshContentSlots();
        SetPartyInfo();
        int order = SortingOrder;
        heroes_.SetSortingOrder(order);
        // Follow registers the bubble with the stage before SetHeroes runs, so that a hero set
        // there can already be heard.
        words_.Follow();
        heroes_.SetHeroes();
        ShowEffects(order);
        if (mainContents_ != null) mainContents_.ShowEffects(order);
        openEventMenuObj_.SetActive(false);
        // No message here, since the player has only opened the window and changed nothing.
        RefreshIconsHeroSelectWay(false);
        AllowHeroSelect(true); // its pause ends with the window
        Notification.RequestAlramstatistic(false, null);
        Listen();
        CheckEventBtn();
        if (buffList_ != null) buffList_.Show();
    }

    public override void OnHideUI()
    {
        // Passed by reference so that the field itself is cleared; ShowEffects asks for a new
        // effect when it finds null.
        GlintManager.ClearGlint(ref bgGlint_);
        StopListening();
        if (buffList_ != null) buffList_.Hide();
        base.OnHideUI();
    }

    public override void OnDestroyUI()
    {
        // Repeats the clean-up of OnHideUI for a window that is destroyed while it is still shown.
        GlintManager.ClearGlint(ref bgGlint_);
        StopListening();
        base.OnDestroyUI();
    }

    public override void OnSortingOrder(int order)
    {
        // With an order of 100, the controls lie at 104, the background effect from ShowEffects at
        // 106 and the event menu at 109.
        frameCanvas_.SortingOrder = order + 4;
        eventMenuCanvas_.SortingOrder = order + 9; // above the chosen hero and his effects
    }

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.InTown);
        ContentsObjectsColor.SetDefaultColor();
        var title = UIManager.GetUI(eUIType.lobby_ContentTopFrame);
        if (title != null) UIManager.CloseUI(title);
    }

    /// <summary>
    /// An open event menu uses up the back button and only closes itself; with the menu closed, the
    /// answer is exit.
    /// </summary>
    public override eUIBackProcess OnProcessBackButton()
    {
        if (!openEventMenuObj_.ActiveSelf) return eUIBackProcess.exit;
        openEventMenuObj_.SetActive(false);
        return eUIBackProcess.done;
    }

    private void RefreshContentSlots()
    {
        for (int i = 0; i < contentSlot_.Count; i++)
        {
            // Content positions count from 1 while the list counts from 0, hence i + 1. The same
            // number leaves the last slot without a bar at its right: of five slots, the one with
            // i = 4 gives 5 != 5.
            contentSlot_[i].Init(uTownContentSlot.GetContentIndex(LobbyType.Default, i + 1), SortingOrder);
            contentSlot_[i].ActiveRightBar(i + 1 != contentSlot_.Count);
        }
    }

    private void SetPartyInfo()
    {
        const int FirstParty = Texts.FirstParty;
        partyIndex_ = Party.instance.GetPartyIndex(DungeonType.Normal);
        // The index counts from 0 and is added to the number of the first text, so the texts of
        // the parties must follow one another without a gap.
        partyNumber_.SetSystemString(FirstParty + partyIndex_);
        foreach (var step in partySteps_) step.SetActive(Party.instance.PartyCount > 1);
    }

    public void OnNextParty() => ChangeParty(1);
    public void OnPrevParty() => ChangeParty(-1);

    private void ChangeParty(int step)
    {
        // At least 1, as a count of 0 would make the remainder below divide by zero.
        int count = Math.Max(1, Party.instance.PartyCount);
        // Adding count keeps the value from going negative and wraps at both ends: with three
        // parties, back from 0 gives (0 - 1 + 3) % 3 = 2, and on from 2 gives (2 + 1 + 3) % 3 = 0.
        partyIndex_ = (partyIndex_ + step + count) % count;
        // Party must know the new index first, because SetPartyInfo reads it back from there.
        Party.instance.SetContentsPartyIndexChange(DungeonType.Normal, partyIndex_);
        SetPartyInfo();
        heroes_.SetHeroes();
    }

    public void OnSelectHero(int index) => heroes_.SetSelect(index);

    private void ShowEffects(int order)
    {
        // The effect is requested only while none is held, and may still be null afterwards; one
        // that is kept is just switched on and sorted anew.
        if (bgGlint_ == null)
            GlintManager.GetGlintOnSortingOrder(true, GlintManager.eEffectTag.Lobby_BG_1, order + 6, fxPos1_, out bgGlint_, true);
        if (bgGlint_ == null) return;
        bgGlint_.Glint.Active();
        bgGlint_.Glint.ChanageSortingOrder("UI", order + 6);
    }

    private void RefreshIconsHeroSelectWay(bool showMsg)
    {
        var way = heroes_.HeroSelectWay;
        // The position in the list is compared with the enum's value, so exactly the sign of the
        // present way is on.
        for (int i = 0; i < iconsHeroSelectWay_.Count; i++) iconsHeroSelectWay_[i].SetActive(i == (int)way);
        if (!showMsg) return;
        Dialog.Note(way switch
        {
            uTownHeroes.eHeroSelectWay.Random => 3215,
            uTownHeroes.eHeroSelectWay.CurrentParty => 3214,
            _ => 3213,
        });
    }

    public void OnHeroSelectWay()
    {
        StartTask(CoolDown());
        // The toggle comes first, as the next two calls read the new way from heroes_.
        heroes_.ToggleHeroSelectWay();
        heroes_.SetHero_BySelectWay(heroes_.HeroSelectWay);
        RefreshIconsHeroSelectWay(true);
    }

    private IEnumerator CoolDown()
    {
        AllowHeroSelect(false);
        yield return new WaitSeconds(GlobalDataConfig.Config.townHeroChangeDelayTime);
        AllowHeroSelect(true);
    }

    /// <summary>
    /// Locks and dims the button together, so that the pause can be seen.
    /// </summary>
    private void AllowHeroSelect(bool allowed)
    {
        if (heroSelect_ == null) return;
        heroSelect_.Interactable = allowed;
        heroSelectGroup_.Alpha = allowed ? 1 : 0.5f;
    }
}
