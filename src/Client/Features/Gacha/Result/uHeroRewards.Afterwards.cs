using Host;
using Qel.Shared;
using QelNotify;

/// <remarks>What the player can do once all cards lie face up.</remarks>
public partial class uHeroRewards
{
    private const int AcceptTitle = 1300467, AcceptQuestion = 1300468;
    private const int FreeHeroRow = 2500, EpicTier = 4;

    private int treasureTableIndex_;

    private TreasureTable Offer => TreasureTable.GetData(treasureTableIndex_);
    private List<long> GoodCards => [.. table_.Cards.Where(static card => card.IsGoodCard).Select(static card => card.SlotId)];

    public void OnReBuy()
    {
        if (GachaResultStage.Current is not { IsIdle: true, IsDirectComplete: true } stage) return;
        stage.RefreshCatalogHeroList();
        SummonPayment.Ask(Offer, () =>
        {
            isRebuy_ = true;
            DrawingManager.RequestTreasurePurchase(treasureTableIndex_, false, null);
        });
    }

    public void OnRepick() => DrawingManager.RequestUnlimitAccept(false, treasureTableIndex_,
        () =>
            Qel.ClientCoroutine.Start(
                ProtocolLobby.RequestHeroCatalog,
                (Action)(() => DrawingManager.RequestUnlimitDraw(treasureTableIndex_, null))
            ));

    /// <summary>Nobody is kept, and the ticket stays.</summary>
    public void OnLeave() => DrawingManager.RequestUnlimitAccept(false, treasureTableIndex_, OnClose);

    public void OnAccept() =>
        Dialog.Ask(AcceptQuestion, () =>
        {
            Qel.Logics.PlayLog.Event("FilteredSummonComplete");
            DrawingManager.RequestUnlimitAccept(true, treasureTableIndex_, () =>
            {
                DrawingManager.instance!.SelectDrawingType(TreasureType.Hero);
                Leave(TreasureType.Hero);
            });
        }, title: AcceptTitle);

    public void OnFriendBoast()
    {
        showBtn_.Interactable = false;
        if (GoodCards is { Count: > 0 } heroes) Qel.Logics.Friend.instance.RequestFriendBoast(heroes, null);
    }

    public void OnClose() => Leave(Offer.eTreasureType.BaseKind());

    private static void Leave(TreasureType kind) => Qel.Logics.Event.instance.RequestEventList(() =>
    {
        var badge = kind switch
        {
            TreasureType.Hero => eNotificationType.AccumHeroSummonEvent_ExistReward,
            TreasureType.SealHero => eNotificationType.AccumSealHeroSummonEvent_ExistReward,
            TreasureType.Equip => eNotificationType.AccumEquipSummonEvent_ExistReward,
            TreasureType.SealEquip => eNotificationType.AccumSealEquipSummonevent_ExistReward,
            _ => eNotificationType.None,
        };
        if (badge != eNotificationType.None) Qel.Logics.Notification.BroadNotificationUpdate(badge);
        DrawingManager.instance!.SetUsePrevGachaMode(true);
        Qel.Scene.SceneManager.instance!.ChangePriviousView(null);
    });

    private void OnAllFaceUp()
    {
        var kind = Offer.eTreasureType.BaseKind();
        bool isChoice = kind == TreasureType.SelectHero;
        showBtn_.SceneObject.SetActive(
            kind is TreasureType.LegendHero or TreasureType.MythicHero
                || kind is TreasureType.Hero or TreasureType.SealHero && GoodCards.Count > 0
        );
        leaveBtn_.SetActive(isChoice);
        repickBtn_.SetActive(isChoice);
        acceptBtn_.SetActive(isChoice);
        closeBtn_.SetActive(!isChoice);
        if (isChoice)
        {
            TutorialEventNotify.TempInstance.notify_ = TutorialEventNotify.eNotify.GachaResult;
            TutorialEventNotify.TempInstance.BroadCast();
        }
        OfferKitShow(kind, table_.Cards.Max(static card => card.Tier));
        SetRebuyButton();
    }

    private void SetRebuyButton()
    {
        var (row, price) = (Offer, ItemTable.GetData(Offer.CostType));
        reBuyBtn_.SetActive(row.eTreasureType != TreasureType.SelectHero && !row.eTreasureType.IsOnlyOnce());
        price_.text = SummonPayment.CanPay(row) ? Utill.GetNumericString(row.NeedCost)
            : string.Format(QelColor.notEnoughTextColor.ToHtmlStringFormat(), Utill.GetNumericString(row.NeedCost));
        Icon?.GetIcon(price.IconFolder, price.Icon, priceIcon_);
    }

    /// <summary>Tells the kit of offers how it went, and after a lucky draw asks for a review.</summary>
    private void OfferKitShow(TreasureType kind, int bestTier)
    {
        int cards = Offer.Cards();
        QelDebug.Log(
            $"OfferKitShow (TresureIndex: {treasureTableIndex_}, CachaCount: {cards}, eTreasureType: {kind}, BestTier: {bestTier})"
        );
        if (cards is > 1 and < CardTable.MaxCard) return;
        var (size, isLegend) = (cards > 1 ? "10" : "1", bestTier > EpicTier);
        (string? Placement, string? Review) due = kind switch
        {
            _ when treasureTableIndex_ == FreeHeroRow => bestTier >= EpicTier ? ("HeroFreeGacha1", "HeroFreeGacha") : (null, null),
            TreasureType.Hero or TreasureType.SealHero => ((isLegend ? "HeroGachaMoreLegend" : "HeroCachaBelowLegend") + size, null),
            TreasureType.Equip or TreasureType.SealEquip when isLegend => ("GearGachaMoreLegend" + size, "GearGacha"),
            TreasureType.Equip or TreasureType.SealEquip => (
                bestTier == EpicTier ? "GearGachaMoreHero1" : "GearCachaBelowLegend" + size,
                null
            ),
            TreasureType.Accessories or TreasureType.SealAccessories when isLegend => (null, "GearGacha"),
            _ => (null, null),
        };
        if (due.Placement is "GearGachaMoreHero1") Qel.Logics.PlayLog.Event(due.Placement);
        if (due.Placement is not null) Qel.Logics.Promotion.PlacementShow(due.Placement);
        if (due.Review is null) return;
        iOS_Surpport.ReviewManager.RequestReview(due.Review);
        AOS_Surpport.ReviewManager.RequestReview(due.Review);
    }
}
