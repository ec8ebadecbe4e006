/*
 * Presents one offer and starts its summon. Init stores the row's index and dresses the slot;
 * afterwards the row is looked up again by that index. OnLateFrame counts down to the free summon,
 * and two messages refresh the price or the whole slot while it is enabled. Buy sends free summons
 * straight to DrawingManager and paid ones through SummonPayment, while SelectHero takes its own
 * path in Choose.
 */
using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static GlintManager;
using static Kit;
using Step = QelNotify.GachaNotify.eNotify;

/// <summary>One offer of a banner: what it costs, when it is free, and the button that summons.</summary>
[Template("uis/kor/lobby/gachashopslot")]
public class uGachaPonSlot : QelUIScenelet, ILook
{
    private const int CountText = 50019003, FreeInText = 3217, NoTicketText = 50019004, EndedText = 1050141;
    private const int LegendEquipText = 1300471, UseTokenText = 1300472, LegendAccessoriesText = 1300479;
    private const sbyte FreeEachDay = 1;

    [Ui] private QelText reward_Count_, price_, freeTime_, buyTex_, centerText_;
    [Ui] private QelText saving_;
    [Ui] private Image priceIcon_;
    [Ui] private SceneObject savingTag_, freeTimeObj_, costObject_, tutorial_;
    [Ui] private ToggleBG hasTickets_;
    [Ui] private uNotification notification;
    [Ui] private Transform fxPos_;

    private const float MainWidth = 292, OtherWidth = 158, MainLetters = 44, MainHeight = 64, OtherHeight = 50;

    /// <summary>
    /// Stays -1 until Init, which tells OnLateFrame and OnUserInfoRefresh that there is no offer
    /// yet.
    /// </summary>
    private int index_ = -1;
    /// <summary>
    /// isFree_ is a cached answer, set by Init and OnLateFrame; ShowPrice and Buy rely on it.
    /// isMain is kept so that a refresh can repeat Init with the same size.
    /// </summary>
    private bool isFree_, isMain;
    private ZORGlint? glint_;

    public int TableIndex => index_;
    /// <summary>
    /// Looked up at each use, so it needs a valid index_ from Init.
    /// </summary>
    private TreasureTable Offer => TreasureTable.GetData(index_);

    Box ILook.Look() => Plate(
            Row(
                    Heading(out reward_Count_),
                    Heading(out centerText_),
                    Note(out freeTime_).As(out freeTimeObj_)
                )
                .Center()
                .Height(30),
            Layers(Row(Picture(out priceIcon_, size: 30), Heading(out price_)).Tight().Center().As(out costObject_),
                Heading(out buyTex_).Says("free").Tint(Theme.Gold).Center()).On("inset").Height(40),
            Button(Buy).Main().Dimmable(out hasTickets_).As(out fxPos_).WithDot(out notification),
            Button(TutorialGachaStart).Main().As(out tutorial_).Hidden())
        .Width(MainWidth)
        .Over(Tag(Label(out saving_).Tint(Theme.Gold)).As(out savingTag_).Hidden(), Alignment.UpperRight, 8);

    protected override void OnEnabled()
    {
        Listen<Drawing_RefreshSlot>(RefleshValue);
        Listen<UserInforefresh>(OnUserInfoRefresh);
    }

    protected override void OnDisabled()
    {
        ListenNoMore();
        // Only Init makes the glint, so a slot that is enabled again stays without one until the
        // next Init.
        ClearGlint(ref glint_);
    }

    /// <param name="isMain">Whether it is the better of two offers, which is larger and golden.</param>
    public void Init(TreasureTable row, bool isMain)
    {
        this.isMain = isMain;
        var room = GetComponent<LayoutElement>()!;
        // Both widths are set so that the layout can't shrink the slot below its size.
        room.MinWidth = room.PreferredWidth = isMain ? MainWidth : OtherWidth;
        var button = fxPos_.GetComponent<LayoutElement>()!;
        button.MinHeight = button.PreferredHeight = isMain ? MainHeight : OtherHeight;
        // The button may still be hidden from a tutorial, so inactive children are searched as
        // well.
        fxPos_.GetComponentInChildren<Text>(includeInactive: true)!.FontSize = (float)(isMain ? Letters.Title : Letters.Large);
        reward_Count_.FontSize = isMain ? MainLetters : (float)Letters.Heading;
        // Else the shade of the offer before would keep its letters.
        hasTickets_.OnToggle(true);
        Theme.Dress(fxPos_.GetComponent<Button>()!, isMain ? ButtonTone.Main : ButtonTone.Second);
        var (kind, hasFree, price) = (row.eTreasureType, row.FreeType == FreeEachDay, ItemTable.GetData(row.CostType));
        (index_, isFree_) = (row.Index, hasFree && DrawingManager.instance!.IsFreeNow(row.Index));
        freeTimeObj_.SetActive(hasFree);
        QelIcon?.GetIcon(price.IconFolder, price.Icon, priceIcon_);
        // && binds first: SelectHero counts as a ticket offer only while not free, the IsByTicket
        // kinds in either case. Ticket offers show their sub name instead of the number of cards.
        bool isByTicket = kind == TreasureType.SelectHero && !isFree_ || kind.IsByTicket();
        centerText_.SceneObject.SetActive(isByTicket);
        centerText_.SetSystemString(row.TreasureSubName);
        reward_Count_.SceneObject.SetActive(!isByTicket);
        reward_Count_.text = string.Format(CountText.zorSystemString(), row.Cards());
        // Must follow the assignment of index_ and isFree_, as it reads both.
        ShowPrice();
        SetNotification(row);
        fxPos_.Shine(ref glint_, eEffectTag.GachaButtonEffect, row.eProbabilityValue == ProbabilityValue.ProbabilityUp);

        // In the hero tutorial another button replaces the usual one, so that a press runs
        // TutorialGachaStart instead of Buy.
        bool isTaught = hasFree && kind == TreasureType.Hero && Qel.Logics.Tutorial.instance.IsRunning(TutorialType.HeroGacha);
        tutorial_.SetActive(isTaught);
        fxPos_.SceneObject.SetActive(!isTaught);
    }

    /// <param name="percent">How much less it costs than the same one by one.</param>
    public void ShowSaving(int percent)
    {
        // Zero and negative savings hide the tag.
        savingTag_.SetActive(percent > 0);
        saving_.text = $"-{percent}%";
    }

    public void Buy()
    {
        var row = Offer;
        // The order matters: SelectHero never reaches the checks below, and a free summon goes out
        // before the live state and end date are looked at. An end of "-1" means no end date. A
        // banner that has expired is announced by broadcast instead of being sold.
        if (row.eTreasureType == TreasureType.SelectHero) Choose(row);
        else if (isFree_) DrawingManager.RequestTreasurePurchase(index_, true, null);
        else if (row.eLiveCheck == LiveCheck.Close) return;
        else if (row.SummonSheduleEnd != "-1" && TimeHelper.GetUtcNow() >= TimeHelper.ConvertToDateTime(row.SummonSheduleEnd))
        {
            Dialog.Note(EndedText);
            GachaNotify.BroadCast(Step.ExpiredBanner);
        }
        else SummonPayment.Ask(row, () => DrawingManager.RequestTreasurePurchase(row.Index, false, null), row.eTreasureType switch
        {
            TreasureType.LegendEquip => LegendEquipText.zorSystemString() + "\r\n" + UseTokenText.zorSystemString(),
            TreasureType.LegendAccessories => LegendAccessoriesText.zorSystemString(),
            _ => null,
        });
    }

    public void TutorialGachaStart()
    {
        // The tutorial summon uses the first FirstHero row, not the offer this slot shows, and is
        // requested as free.
        if (DrawingManager.instance!.GetDataList(TreasureType.FirstHero) is not [var first, ..])
        {
            QelDebug.LogError("Cannot find TreasureTable data (TreasureType: FirstHero)");
            return;
        }
        DrawingManager.RequestTreasurePurchase(first.Index, true, null);
        QelDebug.Log("uGachaPonSlot.Buy() - <color=orange>Send req HeroGacha Tutorial gacha</color>");
    }

    protected override void OnLateFrame()
    {
        // Only offers with a daily free summon have an active countdown, so the others stop here.
        if (index_ < 0 || !freeTimeObj_.ActiveSelf) return;
        var left = DrawingManager.instance!.GetFreeRemainTime(index_);
        bool wasFree = isFree_;
        isFree_ = left <= TimeSpan.Zero;
        // Hiding the countdown also ends this polling: the check above returns early until Init
        // shows it again.
        if (isFree_) freeTimeObj_.SetActive(false);
        else freeTime_.text = string.Format(FreeInText.zorSystemString(), Utill.DateTime(left));
        // Repaints only when the free state flips, not on each frame.
        if (isFree_ != wasFree) ShowPrice();
    }

    private static void Choose(TreasureTable row)
    {
        var tutorial = Qel.Logics.Tutorial.instance;
        // Without a ticket, a running hero tutorial is set to step 1; only outside it is the
        // player told of the lack.
        if (SummonPayment.CanPay(row))
        {
            Qel.Logics.PlayLog.Event("FilteredSummonStart");
            DrawingManager.RequestUnlimitDraw(row.Index, null);
        }
        else if (tutorial.IsRunning(TutorialType.HeroGacha)) tutorial.SetStep(TutorialType.HeroGacha, 1);
        else Dialog.Note(NoTicketText);
    }

    private void ShowPrice()
    {
        buyTex_.SceneObject.SetActive(isFree_);
        costObject_.SetActive(!isFree_);
        // Gems can be bought at once, tickets can't.
        bool isTicket = ItemHelper.GetResourceType(Offer.CostType) == eResrouceType.None, lacks = isTicket && !SummonPayment.CanPay(Offer);
        // Tickets show owned and needed, such as 2/10 in the warning colour when short; currencies
        // show just the price.
        string price = Utill.GetNumericString(Offer.NeedCost);
        price_.text = string.Format(
            (lacks ? QelColor.notEnoughTextColor : GlobalPropertiesConfig.Config.coinColor.light).ToHtmlStringFormat(),
            isTicket ? $"{Utill.GetNumericString(ItemRow.Owned(Offer.CostType))}/{price}" : price
        );
        // Too few gems leave the button lit, because Buy then leads to SummonPayment, which
        // explains the lack.
        hasTickets_.OnToggle(isFree_ || !lacks);
    }

    private void SetNotification(TreasureTable row)
    {
        // The slot is reused, so the former offer's badge goes first; only a daily free offer
        // whose kind has a badge sets a new one.
        notification.ClearCheckData();
        notification.SetOffNewMark();
        if (row.FreeType == FreeEachDay && DrawingManager.FreeBadgeOf(row.eTreasureType) is var badge and not eNotificationType.None)
            notification.SetCheckData(badge);
    }

    private void RefleshValue(Drawing_RefreshSlot message)
    {
        // The message reaches all enabled slots; only the one showing that row repaints.
        if (message.tableID == index_) ShowPrice();
    }

    private void OnUserInfoRefresh(UserInforefresh message)
    {
        // A changed balance can affect price colour, shade and free state, so the slot is filled
        // anew.
        if (index_ > 0) Init(Offer, isMain);
    }
}
