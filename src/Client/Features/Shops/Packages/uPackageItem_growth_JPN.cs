/*
 * Shows a pass as a sideways list in which every column holds a free reward above a paid one. The
 * item splits its products into free and paid, pairs their steps by ConnectionGroup and hands each
 * pair to a slot, which fills one PassTrack and one GoldenTrack. Each track works out its own
 * state from the purchase, the unrewarded steps and the notification checks, and sends its own
 * claim. The bands and their labels belong to the item and not to the slots, so the height
 * constants of slot and tracks must agree with the offsets used here.
 */
using Host;
using Qel.Shared;
using static Kit;
using CashShop = Qel.Logics.CashShop;
using Notification = Qel.Logics.Notification;

/// <summary>A pass: each step has a reward for everybody, and one for those who have bought it.</summary>
public class uPackageItem_growth_JPN : uPackageItem_price
{
    /// <summary>
    /// One column of the list. FreePackageTable is null when no free step shares the paid step's
    /// ConnectionGroup; the free track then hides itself.
    /// </summary>
    public sealed record PassInfo(
        int FreeCashShopIndex,
        PackageTable? FreePackageTable,
        int PassCashShopIndex,
        PackageTable PassPackageTable
    );

    private static readonly Color dusk = Color.Hex("3A0E2C") with { A = 0.85f };

    private const float VeilWidth = 64, ListRim = 14, BelowBand = 6;
    /// <summary>
    /// 50 + 32 + 108 = 190, the height at which the second band begins inside a slot. It repeats
    /// the order of the slot's column, so a change there must be followed here, or the fixed bands
    /// leave the gaps kept for them.
    /// </summary>
    private const float PassTop = uPackageItem_growthSlot_JPN.TitleHeight + uPackageItem_growthSlot_JPN.BandHeight + PassTrack.Height;

    [Ui] private InfiniteScroll<uPackageItem_growthSlot_JPN> growthList_;
    [Ui] private Image veil_;

    protected override bool ShowsGoods => false;

    /// <summary>
    /// The bands, labels and veil are laid over the list as a whole, so they stay in place while
    /// the columns scroll beneath.
    /// </summary>
    public override Box Look() => Offer(ListOf(out growthList_).On("tile-wine").Over(Place(
        Band(uPackageItem_growthSlot_JPN.TitleHeight, Theme.Cream, 0.24f),
        Track("free", uPackageItem_growthSlot_JPN.TitleHeight),
        Band(PassTop, Theme.Gold, 0.95f),
        Track("pass", PassTop).Tint(Theme.Brown),
        Veil())), isTall: true);

    /// <summary>Steps come out of the dark while there are more of them.</summary>
    private Box Veil()
    {
        var veil = new Box("veil")
            .On("stripe-left")
            .Tint(dusk)
            .As(out veil_)
            .Inside(0, 4, 4, 4);
        // Both anchors of the left edge move to the right border, and the offset then sets that
        // edge 64 back from it. This has to come after Inside, whose placement it overrides.
        veil.Element.Rect.AnchorMin = new(1, 0);
        veil.Element.Rect.OffsetMin = new(-VeilWidth, 4);
        (veil_.RaycastTarget, veil_.Type, veil_.Transform.LocalScale) = (false, ImageType.Simple, new(-1, 1, 1));
        return veil;
    }

    /// <summary>
    /// The veil goes from 0.99 on, so the list needn't come to rest exactly at 1.
    /// </summary>
    protected override void OnFrame() => veil_.Enabled = growthList_.scrollRect!.Position.X < 0.99f;

    /// <summary>Stands still above its rewards while these are moved.</summary>
    private static Box Track(Words words, float top) =>
        Label(words).Across(top + ListRim, uPackageItem_growthSlot_JPN.BandHeight - BelowBand, 18);

    /// <summary>The rewards of a row begin below it.</summary>
    private static Box Band(float top, Color colour, float strength)
    {
        // The strip is 32 - 6 = 26 high and starts 14 below its nominal top: at 64 for the free
        // band and at 204 for the paid one. It takes no raycasts, so a drag that starts on it
        // still reaches the list.
        var band = new Box("band").On("stripe-left").Tint(colour with { A = strength }).As(out Image ground);
        ground.RaycastTarget = false;
        return band.Across(top + ListRim, uPackageItem_growthSlot_JPN.BandHeight - BelowBand, 8, 8);
    }

    public override void Init(PackageAdminTable tab, List<CashShopTable> products)
    {
        base.Init(tab, products);
        // Free and paid products are told apart by eWealthType alone; a product of any other
        // wealth type counts towards the pass.
        var (free, freeSteps) = Track(products.FindAll(static row => row.eWealthType == WealthType.Free));
        var (pass, passSteps) = Track(products.FindAll(static row => row.eWealthType != WealthType.Free));
        // The paid steps lead: there is one column for each of them, in their order. Of several
        // free steps in the same group the first is taken, and a free step whose group has no paid
        // step gets no column.
        var itemList = passSteps.ConvertAll(step => new PassInfo(
            free,
            freeSteps.Find(other => other.ConnectionGroup == step.ConnectionGroup),
            pass,
            step
        ));
        // Milestones are counted back from the last step, so the last one is marked if there is
        // more than one. Of 10 steps the indices 9, 6 and 3 are marked; 0 would fit as well but is
        // left out by index > 0.
        growthList_.ShowAll(
            itemList.Count,
            (index, slot) => slot.Init(itemList[index], index, isMilestone: index > 0 && (itemList.Count - 1 - index) % 3 == 0)
        );
    }

    public override void RefreshUI(PackageAdminTable tab, List<CashShopTable> products)
    {
        // Neither argument is read here. This is the overload that takes a single product, and the
        // list is then refreshed with the columns it was last given.
        Init(cashShopTable_);
        growthList_.Refresh();
    }

    /// <summary>
    /// Joins the steps of all the given products in order, but keeps only the last product's index,
    /// under which every one of these steps is looked up and claimed. An empty list gives 0 and no
    /// steps.
    /// </summary>
    private static (int Product, List<PackageTable> Steps) Track(List<CashShopTable> products) =>
        (
            products.LastOrDefault()?.Index ?? 0,
            [.. products.SelectMany(static row => Shop.GetGrowthPackageTableList(row.PackageCode) ?? [])]
        );
}

[Template("package/kor/pass/pass_item")]
public class uPackageItem_growthSlot_JPN : QelScenelet, ILook
{
    internal const float TitleHeight = 50, BandHeight = 32;

    [Ui] private QelText title_;
    [Ui] private PassTrack free_;
    [Ui] private GoldenTrack pass_;

    /// <summary>
    /// The two empty bands keep room for the strips that the item draws over the list. The height
    /// adds up to 50 + 2 * 32 + 108 + 188 = 410.
    /// </summary>
    Box ILook.Look() => Column(
            Label(out title_).Sized(17f).Center().Height(TitleHeight),
            Band(),
            Widget(out free_).Height(PassTrack.Height),
            Band(),
            Widget(out pass_).Height(GoldenTrack.GoldenHeight)
        )
        .Flush()
        .Width(138)
        .Height(TitleHeight + 2 * BandHeight + PassTrack.Height + GoldenTrack.GoldenHeight);

    private static Box Band() => new Box("band").Height(BandHeight);

    /// <param name="index">Of the step, counted from 0.</param>
    public void Init(uPackageItem_growth_JPN.PassInfo step, int index, bool isMilestone)
    {
        // Title and colour come from the paid step alone, since the free one may be null.
        title_.text = uPackageItem_growthSlot.TitleOf(step.PassPackageTable);
        title_.Color = isMilestone ? Theme.Gold : Theme.Cream;
        free_.Init(step.FreeCashShopIndex, step.FreePackageTable, isFree: true, index);
        pass_.Init(step.PassCashShopIndex, step.PassPackageTable, isFree: false, index);
    }
}

/// <summary>One of a step's two rewards: locked, due or claimed. The further the step, the more there is to be seen.</summary>
public class PassTrack : QelUIScenelet, ILook
{
    public const float Height = 108;

    /// <summary>
    /// GivenSapphires is the item id that brings out the free tag. StepsThatGrow is the index at
    /// which a gift reaches its full size.
    /// </summary>
    private const int GivenSapphires = 9965, StepsThatGrow = 5;
    private const float StarSize = 15;

    [Ui] private Image gift_;
    [Ui] private List<Image> stars_;
    [Ui] private QelText amount_;
    [Ui] private SceneObject locked_, claim_, complete_, claimed_, bonus_, shown_;

    private int cashShopIndex_, step_, item_;
    private bool isDue_;

    /// <summary>The sizes of the first gift and of the last ones.</summary>
    protected virtual (float First, float Last) Sizes => (52, 80);
    protected virtual float GiftFoot => 34;

    Box ILook.Look()
    {
        var bonus = Row(Label("uItemCard.freeTag_").Sized(Letters.Small).Tint(Theme.Cream).Center())
            .On("tag")
            .Tint(Color.Hex("3FA86B"))
            .Center();
        // Lock, claim button and claimed plate share one spot, and Init switches them on and off.
        // The claimed plate has no handler of its own.
        var state = Layers(
            Picture("lock", 26).As(out locked_),
            Button(OnClaim, "Shop.claim").Main().Padded(4).Width(110).Height(34).As(out claim_),
            Button(null, uPackageItem_growthSlot.ClaimedText).State().Padded(4).Width(110).Height(34).As(out claimed_)
        );
        // The parts are made once here and only placed by Arrange, so a subclass can change the
        // layout while Init goes on filling the same fields. The click handler covers the whole
        // track.
        return Arrange(
                Picture(out gift_),
                SummonWidgets.Stars(out stars_, StarSize),
                Value(out amount_),
                bonus.As(out bonus_),
                state,
                Picture("check", 44).As(out complete_)
            )
            .As(out shown_)
            .OnClick(OnGift);
    }

    protected virtual Box Arrange(Box gift, Box stars, Box amount, Box bonus, Box state, Box complete) =>
        Place(
                ShopLooks.Shadow().At(Alignment.LowerCenter, -22, GiftFoot - 5, 66, 14),
                gift,
                complete.At(Alignment.LowerCenter, -22, GiftFoot + 4, 44, 44),
                Row(stars, amount.Edged()).Tight().Center().At(Alignment.LowerCenter, 36, GiftFoot + 12, 56, 26),
                bonus.At(Alignment.UpperCenter, 0, 0, 78, 22),
                state.At(Alignment.LowerCenter, 0, 3, 116, 34)
            )
            .On("tile-wine");

    /// <summary>Where the gift stands.</summary>
    protected virtual float Aside => -22;

    public void Init(int cashShopIndex, PackageTable? step, bool isFree, int index)
    {
        // Set before the early return, so that a reused track which was hidden for lack of a step
        // comes back when it gets one.
        shown_.SetActive(step is not null);
        if (step is null) return;
        (cashShopIndex_, step_, item_) = (cashShopIndex, step.Index, step.RewardID01);
        var product = CashShop.instance.CashShopProductStats.GetValueOrDefault(cashShopIndex);
        // A free track counts as owned from the start, a paid one as soon as it can no longer be
        // bought.
        bool isOwned = isFree || !CashShop.instance.IsPossibleBuy(cashShopIndex);
        isDue_ = step.ePackageType switch
        {
            PackageType.CheckUserLevel => Notification.CheckUserLevel(cashShopIndex, step, isFree, new PssPackageRewardCondition()),
            PackageType.CheckDungeon => Notification.CheckDungeon(cashShopIndex, step, isFree, new PssPackageRewardCondition()),
            _ => false,
        };
        // Only level and dungeon steps can be pending. Without stats the comparison is null !=
        // false, which is true, so such a step counts as pending and not as taken. A step of
        // another type is taken as soon as the track is owned.
        bool isPending =
            step.ePackageType is PackageType.CheckUserLevel or PackageType.CheckDungeon
            && product?.GetUnrewared().Contains(step.Index) != false;
        bool isTaken = isOwned && !isPending;
        claim_.SetActive(isDue_);
        complete_.SetActive(isTaken);
        claimed_.SetActive(isTaken);
        // The lock is what remains: neither due nor taken. It therefore covers both a pass that
        // isn't bought and a condition that isn't met.
        locked_.SetActive(!isDue_ && !isTaken);
        bonus_.SetActive(item_ == GivenSapphires);
        stars_.ShowCount(uItemCardFunc.StarsOf(ItemTable.GetData(item_)));
        amount_.text = Utill.GetShortString(step.RewardItemNum01);
        this.ShowGrowing(item_, step.RewardItemNum01, index, gift_);
        gift_.Color = Color.White with { A = isTaken ? 0.5f : 1 };
        // The cast keeps the division from being a whole-number one, which would give 0 for all
        // steps before the fifth. At index 2 a free gift measures 52 + 28 * 0.4 = 63.2 and a
        // golden one 86 + 60 * 0.4 = 110; from index 5 on they stay at 80 and 146.
        float size = float.Lerp(Sizes.First, Sizes.Last, MathF.Min(1, index / (float)StepsThatGrow));
        gift_.Rect.Hold(Alignment.LowerCenter, Aside, GiftFoot, size, size);
    }

    public void OnGift()
    {
        // The whole track is a larger claim button while the reward is due; at other times a click
        // shows the item's tooltip.
        if (isDue_) OnClaim();
        else Qel.Helpers.ItemHelper.OnItemTooltip(item_, false);
    }

    public void OnClaim()
    {
        // The passes have notification dots on the shop and on the menu slot, and both must be
        // told. Other subtypes give an empty array, so their callback does nothing.
        eNotificationType[] dots = CashShopTable.GetData(cashShopIndex_).SubType switch
        {
            uShopMain.MissionPasses => [eNotificationType.CashShop_MissionPass, eNotificationType.CashShop_MissionPass_MenuSlot],
            uShopMain.KnightPasses => [eNotificationType.CashShop_KnightPass, eNotificationType.CashShop_KnightPass_MenuSlot],
            _ => [],
        };
        // The dots are updated in the callback handed to the request, not straight after sending
        // it.
        CashShop.instance.RequestCashShopPackageReward(
            cashShopIndex_,
            step_,
            () => Array.ForEach(dots, Notification.BroadNotificationUpdate)
        );
    }
}

/// <summary>What the pass is bought for: the brightest thing in its window, with gifts that reach over their ground.</summary>
public class GoldenTrack : PassTrack
{
    public const float GoldenHeight = 188;

    protected override (float First, float Last) Sizes => (86, 146);
    protected override float GiftFoot => 60;
    protected override float Aside => 0;

    /// <summary>
    /// Only the rays are clipped. The gift is not, and may rise above the track: at full size it
    /// reaches 60 + 146 = 206, while the track is 188 high.
    /// </summary>
    protected override Box Arrange(Box gift, Box stars, Box amount, Box bonus, Box state, Box complete) =>
        Place(
            Place(ShopLooks.Rays(300, 1).Tint(Color.White with { A = 0.75f })).Clipped().Inside(3, 3, 3, 6),
            ShopLooks.Shadow().At(Alignment.LowerCenter, 0, GiftFoot - 8, 120, 26),
            gift,
            complete.At(Alignment.LowerCenter, 0, GiftFoot + 20, 60, 60),
            Row(stars, amount.Tint(Theme.Brown)).On("paper").Tight().Center().At(Alignment.LowerCenter, 0, 38, 76, 28),
            bonus.At(Alignment.UpperCenter, 0, 0, 78, 22),
            state.At(Alignment.LowerCenter, 0, 4, 116, 34)
        )
        .On("ready");
}
