using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using static uUserBaseInfo.eInfoType;
using ContentsShop = Qel.Logics.ContentsShop;

/// <summary>The tab of the content shops.</summary>
public class uShopMain_ContentsShop : uFrameBase, ILook
{
    [Ui] private ContentsShelf shelf_;

    Box ILook.Look() => Row(ShopLooks.Counter(Widget(out shelf_).Grow()).Width(ShopLooks.CounterWidth), Space());

    /// <param name="refreshCallback">Runs when a new day has begun.</param>
    public void Init(ShopType shopType, Action? refreshCallback) => shelf_.Init(shopType, refreshCallback);
}

/// <summary>The goods of one content shop with what the player has to pay for them, or why it is closed.</summary>
public class ContentsShelf : QelUIScenelet, ILook
{
    private const int CoinsResetText = 1120004, NewGoodsText = 9999616;

    [Ui] private QelText name_, heroDungeonRemainTime_;
    [Ui] private List<uContentsShop_WealthInfo> eventWealthInfo_;
    [Ui] private InfiniteScroll<uContentsShop_ItemSlot> scroll_;
    [Ui] private InfiniteScroll<uContentsShop_CostumeSlot> costumes_;
    [Ui] private uContentsShop_Featured featured_;
    [Ui] private SceneObject list_, usual_, rail_;
    [Ui] private uContentsShop_Preparing shopPreparing_;
    [Ui] private uShopInspect shopInspect_;

    private ShopType shopType_;
    private Action? refreshCallback_;
    private List<ContentsShopTable> shopItemList_ = [];

    private static ContentsShop Shop => ContentsShop.instance;
    private bool HasExpired => shopType_ == ShopType.HeroShop && TimeHelper.GetUtcNow() > Shop.HeroShopEndTime;

    Box ILook.Look()
    {
        var best = Widget(out featured_).Height(0);
        best.FillsHeight = true;
        return Column(
                Row([
                        Row(Heading(out name_)).On("pill").Pad(20, 4).Hug(),
                        Label(out heroDungeonRemainTime_).Edged().Grow(),
                        .. Several(out eventWealthInfo_, 2),
                    ])
                    .Height(38),
                Layers(
                        ShopLooks
                            .Stall(
                                Layers(
                                    Row(best, ListOf(out scroll_)).Tight().As(out usual_),
                                    ListOf(out costumes_).As(out rail_)
                                )
                            )
                            .As(out list_),
                        Widget(out shopPreparing_).Hidden(),
                        Widget(out shopInspect_).Hidden()
                    )
                    .Grow()
            )
            .Tight();
    }

    public static uUserBaseInfo.eInfoType TopBarOf(ShopType type) => DefaultShortcut | type switch
    {
        ShopType.PVPShop => Dia | OccupyPvPTicket | PvPCoin | CompetitionTicket,
        ShopType.HeroShop => Energy | HeroCoin | Gold | Dia,
        ShopType.GuildShop => Energy | Gold | GuildCoin,
        ShopType.FriendShop => Energy | Gold | Dia | FriendCoin,
        ShopType.GrandArenaShop => Gold | Dia | GrandArenaTicket | GrandArenaCoin,
        _ => Energy | Gold | Dia,
    };

    public void Init(ShopType shopType, Action? refreshCallback)
    {
        (shopType_, refreshCallback_) = (shopType, refreshCallback);
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
        Listen<QelNotify.DailyReset>(OnDailyReset);
        uUserBaseInfo.Change(TopBarOf(shopType));
        name_.text = ContentsShop.GetShopName(shopType);
        SetItemList();
        string? placement = shopType switch
        {
            ShopType.PVPShop => "EnterKnightShop",
            ShopType.HeroShop => "EnterHeroShop",
            ShopType.GuildShop => "EnterGuildShop",
            ShopType.FriendShop => "EnterFriendShop",
            ShopType.GrandArenaShop => "EnterGrandArenaShop",
            _ => ShopRules.IsEventShop(shopType) ? "EnterEventShop" : null,
        };
        if (placement is not null) Qel.Logics.Promotion.PlacementShow(placement);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void SetItemList()
    {
        shopItemList_ = (Shop.GetCurrentShopItemList(shopType_) ?? []).FindAll(static goods =>
            ItemTable.GetData(goods.ItemIndex).Index > 0
        );
        bool areCostumes = shopItemList_.TrueForAll(static goods => CostumeRules.SkinOf(goods.ItemIndex) is not null);
        usual_.SetActive(!areCostumes);
        rail_.SetActive(areCostumes);
        bool isOver = CheckShopEnd();
        if (!isOver && areCostumes) costumes_.ShowAll(shopItemList_.Count, OnCallback_ScrollItemSetup);
        else if (!isOver)
        {
            Feature();
            scroll_.ShowAll(shopItemList_.Count, OnCallback_ScrollItemSetup);
        }
        SetTimer();
        // The bar at the top has no place for the coins of every shop, so they stand here too.
        var coins = Shop.GetShopMoneyItemList(shopType_).Order().ToList();
        foreach (var (i, counter) in eventWealthInfo_.Index())
        {
            counter.SceneObject.SetActive(i < coins.Count);
            if (i < coins.Count) counter.Init(coins[i]);
        }
    }

    /// <summary>The first of the goods lies large beside all others.</summary>
    private void Feature()
    {
        const int FewGoods = 4;
        featured_.SceneObject.SetActive(shopItemList_.Count >= FewGoods);
        if (shopItemList_.Count < FewGoods) return;
        featured_.Init(shopItemList_[0].Index);
        shopItemList_.RemoveAt(0);
    }

    private bool CheckShopEnd()
    {
        bool isSwitchedOn = Shop.CheckShopState(shopType_),
            isOpen = isSwitchedOn && Shop.GetShopOpenInfo(shopType_) && shopItemList_.Count > 0 && !HasExpired;
        shopInspect_.SceneObject.SetActive(!isSwitchedOn);
        shopPreparing_.SceneObject.SetActive(isSwitchedOn && !isOpen);
        shopPreparing_.Init(shopType_);
        list_.SetActive(isOpen);
        return !isOpen;
    }

    private void SetTimer() => heroDungeonRemainTime_.text = shopType_ != ShopType.HeroShop || HasExpired ? ""
        : string.Format(NewGoodsText.zorSystemString(), TimeHelper.GetRemainText(Shop.HeroShopEndTime));

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (!tick.IsSecond() || shopType_ != ShopType.HeroShop) return;
        if (Flag.IsOn(eFlag.herocoin_reset_noti)) Dialog.Note(CoinsResetText);
        Flag.Off(eFlag.herocoin_reset_noti);
        SetTimer();
        if (!HasExpired || !list_.ActiveSelf) return;
        CheckShopEnd();
        Shop.RequsetContentsShopProductList(() =>
        {
            if (this != null) SetItemList();
        });
    }

    private void OnDailyReset(QelNotify.DailyReset _) => refreshCallback_?.Invoke();
    private void OnCallback_ScrollItemSetup(int index, uContentsShop_Item slot) => slot.Init(shopItemList_[index].Index);
}
