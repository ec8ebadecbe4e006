using Host;
using Qel.Shared;
using static Kit;
using CashShop = Qel.Logics.CashShop;
using Notification = Qel.Logics.Notification;

/// <summary>A pass: each step has a reward for everybody, and one for those who have bought it.</summary>
public class uPackageItem_growth_JPN : uPackageItem_price
{
    public sealed record PassInfo(
        int FreeCashShopIndex,
        PackageTable? FreePackageTable,
        int PassCashShopIndex,
        PackageTable PassPackageTable
    );

    private const float VeilWidth = 64;

    [Ui] private InfiniteScroll<uPackageItem_growthSlot_JPN> growthList_;
    [Ui] private Image veil_;

    protected override bool ShowsGoods => false;

    public override Box Look() => Offer(ListOf(out growthList_).Over(Place(
        Band(uPackageItem_growthSlot_JPN.TitleHeight, Theme.Cream),
        Track("free", uPackageItem_growthSlot_JPN.TitleHeight),
        Band(uPackageItem_growthSlot_JPN.TitleHeight + uPackageItem_growthSlot_JPN.BandHeight + PassTrack.Height, Theme.Gold),
        Track("pass", uPackageItem_growthSlot_JPN.TitleHeight + uPackageItem_growthSlot_JPN.BandHeight + PassTrack.Height)
            .Tint(Theme.Gold),
        Veil())));

    /// <summary>Steps come out of the dark while there are more of them.</summary>
    private Box Veil()
    {
        var veil = new Box("veil")
            .On("stripe-left")
            .Tint(Theme.Ink with { A = 0.8f })
            .As(out veil_)
            .Inside(0, 4, 4, 4);
        veil.Element.Rect.AnchorMin = new(1, 0);
        veil.Element.Rect.OffsetMin = new(-VeilWidth, 4);
        (veil_.RaycastTarget, veil_.Type, veil_.Transform.LocalScale) = (false, ImageType.Simple, new(-1, 1, 1));
        return veil;
    }

    protected override void OnFrame() => veil_.Enabled = growthList_.scrollRect!.Position.X < 0.99f;

    /// <summary>Stands still above its rewards while these are moved.</summary>
    private static Box Track(Words words, float top) => Label(words).Across(top + 20, uPackageItem_growthSlot_JPN.BandHeight - 16, 18);

    /// <summary>The rewards of a row begin below it.</summary>
    private static Box Band(float top, Color colour)
    {
        var band = new Box("band").On("stripe-left").Tint(colour with { A = 0.3f }).As(out Image ground);
        ground.RaycastTarget = false;
        return band.Across(top + 20, uPackageItem_growthSlot_JPN.BandHeight - 16, 8, 8);
    }

    public override void Init(PackageAdminTable tab, List<CashShopTable> products)
    {
        base.Init(tab, products);
        var (free, freeSteps) = Track(products.FindAll(static row => row.eWealthType == WealthType.Free));
        var (pass, passSteps) = Track(products.FindAll(static row => row.eWealthType != WealthType.Free));
        var itemList = passSteps.ConvertAll(step => new PassInfo(
            free,
            freeSteps.Find(other => other.ConnectionGroup == step.ConnectionGroup),
            pass,
            step
        ));
        growthList_.ShowAll(
            itemList.Count,
            (index, slot) => slot.Init(itemList[index], isMilestone: index > 0 && (itemList.Count - 1 - index) % 3 == 0)
        );
    }

    public override void RefreshUI(PackageAdminTable tab, List<CashShopTable> products)
    {
        Init(cashShopTable_);
        growthList_.Refresh();
    }

    private static (int Product, List<PackageTable> Steps) Track(List<CashShopTable> products) =>
        (
            products.LastOrDefault()?.Index ?? 0,
            [.. products.SelectMany(static row => Shop.GetGrowthPackageTableList(row.PackageCode) ?? [])]
        );
}

[Template("package/kor/pass/pass_item")]
public class uPackageItem_growthSlot_JPN : QelScenelet, ILook
{
    internal const float TitleHeight = 52, BandHeight = 42;

    [Ui] private QelText title_;
    [Ui] private PassTrack free_, pass_;

    Box ILook.Look() => Column(
            Label(out title_).Sized(17f).Center().Height(TitleHeight),
            Band(),
            Widget(out free_).Height(PassTrack.Height),
            Band(),
            Widget(out pass_).Height(PassTrack.Height)
        )
        .Flush()
        .Width(138)
        .Height(TitleHeight + 2 * (BandHeight + PassTrack.Height));

    private static Box Band() => new Box("band").Height(BandHeight);

    public void Init(uPackageItem_growth_JPN.PassInfo step, bool isMilestone)
    {
        title_.text = uPackageItem_growthSlot.TitleOf(step.PassPackageTable);
        title_.Color = isMilestone ? Theme.Gold : Theme.Cream;
        free_.Init(step.FreeCashShopIndex, step.FreePackageTable, isFree: true, isMilestone);
        pass_.Init(step.PassCashShopIndex, step.PassPackageTable, isFree: false, isMilestone);
    }
}

/// <summary>One of a step's two rewards: locked, due or claimed.</summary>
public class PassTrack : QelUIScenelet, ILook
{
    public const float Height = 138;

    [Ui] private Transform itemTrans_;
    [Ui] private SceneObject locked_, claim_, complete_, claimed_, milestone_, ground_;

    private uItemCard? itemSlot_;
    private int cashShopIndex_, step_;

    Box ILook.Look() => Plate(
            Layers(Card(out itemTrans_, 86), ShopLooks.Stamp("check").As(out complete_)).Size(86),
            Layers(
                    Picture("lock", 30).As(out locked_),
                    Button(OnClaim, "Shop.claim").Main().Padded(4).Width(110).Height(38).As(out claim_),
                    Button(null, uPackageItem_growthSlot.ClaimedText).State().Padded(4).Width(110).Height(38).As(out claimed_)
                )
                .Height(38)
        )
        .Padded(5)
        .As(out ground_)
        .Over(new Box("milestone") { FillsWidth = true, FillsHeight = true }.On("selected").As(out milestone_).Hidden(), inset: -2);

    public void Init(int cashShopIndex, PackageTable? step, bool isFree, bool isMilestone)
    {
        foreach (var part in new[] { itemTrans_.SceneObject, locked_, claim_, complete_, claimed_ })
            part.SetActive(step is not null);
        milestone_.SetActive(step is not null && isMilestone);
        Looks.Panel(ground_, isFree ? "card" : "tile-sun").RaycastTarget = false;
        if (step is null) return;
        (cashShopIndex_, step_) = (cashShopIndex, step.Index);
        var product = CashShop.instance.CashShopProductStats.GetValueOrDefault(cashShopIndex);
        bool isOwned = isFree || !CashShop.instance.IsPossibleBuy(cashShopIndex);
        bool isDue = step.ePackageType switch
        {
            PackageType.CheckUserLevel => Notification.CheckUserLevel(cashShopIndex, step, isFree, new PssPackageRewardCondition()),
            PackageType.CheckDungeon => Notification.CheckDungeon(cashShopIndex, step, isFree, new PssPackageRewardCondition()),
            _ => false,
        };
        bool isPending =
            step.ePackageType is PackageType.CheckUserLevel or PackageType.CheckDungeon
            && product?.GetUnrewared().Contains(step.Index) != false;
        claim_.SetActive(isDue);
        complete_.SetActive(isOwned && !isPending);
        claimed_.SetActive(complete_.ActiveSelf);
        locked_.SetActive(!isDue && !complete_.ActiveSelf);
        var card = ShopLooks.ShowCard(ref itemSlot_, itemTrans_, step.RewardID01, step.RewardItemNum01);
        if (isDue) card.onClick_ = OnClaim;
    }

    public void OnClaim()
    {
        eNotificationType[] dots = CashShopTable.GetData(cashShopIndex_).SubType switch
        {
            uShopMain.MissionPasses => [eNotificationType.CashShop_MissionPass, eNotificationType.CashShop_MissionPass_MenuSlot],
            uShopMain.KnightPasses => [eNotificationType.CashShop_KnightPass, eNotificationType.CashShop_KnightPass_MenuSlot],
            _ => [],
        };
        CashShop.instance.RequestCashShopPackageReward(
            cashShopIndex_,
            step_,
            () => Array.ForEach(dots, Notification.BroadNotificationUpdate)
        );
    }
}
