/*
 * Shows a package as a scrolling list of steps, each with a reward of its own. The item gives
 * every list row the product's index and one step; the row then looks up the player's stats for
 * that product and settles on one of three states: locked, due or claimed. A claim is sent from
 * the index and step that the row's last Init kept, so a row has to pass through Init before its
 * button is of use.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using CashShop = Qel.Logics.CashShop;
using Dungeon = Qel.Logics.Dungeon;

/// <summary>A package whose steps open as the player gets on.</summary>
public class uPackageItem_growth : uPackageItem_price
{
    [Ui] private InfiniteScroll<uPackageItem_growthSlot> growthList_;

    protected override bool ShowsGoods => false;

    public override Box Look() => Offer(ListOf(out growthList_));

    public override void Init(CashShopTable product)
    {
        // Compared before base.Init runs, so that the product is held against the one shown until
        // now. For the same product the rows are only refreshed; a different one binds the list
        // anew with its own count of steps.
        bool isSame = product == cashShopTable_;
        base.Init(product);
        if (isSame)
        {
            growthList_.Refresh();
            return;
        }
        // The callback reads cashShopTable_ and Steps each time a row is filled, not once when it
        // is bound.
        growthList_.ShowAll(Steps.Count, (index, slot) => slot.Init(cashShopTable_.Index, Steps[index]));
    }
}

[Template("uis/kor/lobby/packageitem_growthslot")]
public class uPackageItem_growthSlot : QelUIScenelet, ILook
{
    public const int ClaimText = Texts.Claim, ClaimedText = 1090051;
    private const int LargeTitle = 24;
    private const int LevelText = 1571, OnPurchaseText = 1050232, StoryText = 1050060;

    [Ui] private QelText title_, btnText_;
    [Ui] private Transform itemTrans1_;
    [Ui] private SceneObject prevPurchaseObj_, claimed_;
    [Ui] private Button receiveBtn_;

    private PackageTable? packageTable_;
    private int cashShopTableIndex_;
    private uItemCard? itemSlot1_;

    Box ILook.Look() => Plate(
            Label(out title_).Sized(16f).Center().Height(56),
            Layers(Card(out itemTrans1_, 80), ShopLooks.Stamp("check").As(out claimed_).Hidden()).Size(80),
            Layers(
                    Picture("lock", 30).As(out prevPurchaseObj_),
                    Button(OnReceive, out btnText_, "Shop.claim").Main().Padded(4).Width(108).Height(38).As(out receiveBtn_)
                )
                .Height(38)
        )
        .Padded(4)
        .Width(116)
        .Height(192);

    /// <summary>What opens the step.</summary>
    public static string TitleOf(PackageTable step)
    {
        // A level step puts its DetailCondition into the level text; any type but level and
        // dungeon gets the fixed purchase text. A dungeon step has two lines: world and
        // difficulty, then the stage, so chapter 3 and stage 5 end in a large "3-5".
        if (step.ePackageType == PackageType.CheckUserLevel)
            return $"<size={LargeTitle}><b>{string.Format(LevelText.zorSystemString(), step.DetailCondition)}</b></size>";
        if (step.ePackageType != PackageType.CheckDungeon)
            return OnPurchaseText.zorSystemString();
        if (DungeonTable.table_.FindData(step.DetailCondition) is null)
            QelDebug.LogError($"DungeonTable is null! [ index : {step.DetailCondition} ]");
        Common.GetDungeonInfo(step.DetailCondition, out int world, out int grade, out int chapter, out int stage);
        return $"{StageTexts.World(world)} : [{Dungeon.GetDifficultyString(grade, false)}]\n{StoryText.zorSystemString()} "
            + $"<size={LargeTitle}><b>{chapter}-{stage}</b></size>";
    }

    public void Init(int cashShopIndex, PackageTable step)
    {
        (cashShopTableIndex_, packageTable_) = (cashShopIndex, step);
        // Null when there are no stats for this product; isDue is then false.
        var product = CashShop.instance.CashShopProductStats.GetValueOrDefault(cashShopIndex);
        var now = TimeHelper.GetUtcNow();
        var condition = new GrowthPackageRewardInfo(step);
        // The product asks the condition only for some kinds of package.
        bool isDue = product?.CanReward(now, step.Index, condition) == true && condition.IsReward(product, now, step.Index);
        // && binds before ||: a package that can still be bought is locked whatever its steps say.
        // Once it can't, a step is locked while it is unrewarded and not yet due.
        bool isLocked = CashShop.instance.IsPossibleBuy(cashShopIndex) || !isDue && product!.GetUnrewared().Contains(step.Index);
        title_.text = TitleOf(step);
        // Passed by ref, so the card kept in the field serves again when the row is given another
        // step.
        ShopLooks.ShowCard(ref itemSlot1_, itemTrans1_, step.RewardID01, step.RewardItemNum01);
        prevPurchaseObj_.SetActive(isLocked);
        receiveBtn_.SceneObject.SetActive(!isLocked);
        // The button stays visible for a claimed step too, but dead and with the claimed text;
        // only a due step can be pressed.
        receiveBtn_.Interactable = isDue;
        claimed_.SetActive(!isLocked && !isDue);
        btnText_.SetSystemString(isDue ? ClaimText : ClaimedText);
        // Of what is claimed the tick tells already.
        if (receiveBtn_.Transform.Find("icon") is { } gift) gift.SceneObject.SetActive(isDue);
    }

    public void OnReceive() => CashShop.instance.RequestCashShopPackageReward(cashShopTableIndex_, packageTable_!.Index, null);
}
