using Host;
using Qel.Shared;
using static Kit;

/// <summary>Every costume that the wheel can give.</summary>
[Template("uis/kor/lobby/costume_reward_popup")]
public class uCostume_RewardInfo : UIBase, ILook
{
    private const float SeasonWidth = 384;

    [Ui] private uCostume_SeasonList seasonList_;
    [Ui] private uCostume_NormalList normalList_;

    public uCostume_RewardInfo() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        Popup(
            PopupSize.Full,
            Title("title"),
            OnClose,
            Row(
                    Column(Heading("season"), Widget(out seasonList_).Grow()).Width(SeasonWidth),
                    Column(Heading("normal"), Widget(out normalList_).Grow()).Grow()
                )
                .Loose()
        );

    public override void OnShowUI()
    {
        base.OnShowUI();
        Init();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);

    public void Init()
    {
        seasonList_.Init();
        normalList_.Init();
    }
}

/// <summary>The wheel's parcels of many stars, or the others; the highest tier first.</summary>
public abstract class uCostume_PrizeList(bool isSeason) : Component, ILook
{
    private const int SeasonStars = 4;

    [Ui] private InfiniteScroll<uCostume_Prize> scroll_;

    private List<ItemTable> rewardList_ = [];

    Box ILook.Look() => ListOf(out scroll_);

    public void Init()
    {
        scroll_.Setup((index, cell) => cell.Show(rewardList_[index].Index));
        scroll_.Clear();
        rewardList_ =
        [
            .. CostumeWheelRules
                .AllPrizes()
                .Select(static entry => ItemTable.GetData(entry.TableIndex))
                .Where(row => row.eSubType == ItemSubType.UseHeroSkin && row.ItemStar >= SeasonStars == isSeason)
                .OrderByDescending(static row => row.ItemTier),
        ];
        scroll_.SetScrollSize(rewardList_.Count, false);
        scroll_.SetScrollPosition(0);
    }
}

public class uCostume_SeasonList() : uCostume_PrizeList(isSeason: true);

public class uCostume_NormalList() : uCostume_PrizeList(isSeason: false);

/// <summary>A costume and its name.</summary>
public class uCostume_Prize : Component, ILook
{
    private const float Side = 100, NameHeight = 38;

    [Ui] private uItemCard card_;
    [Ui] private QelText name_;

    private int parcel_;

    Box ILook.Look() =>
        Column(Row(Widget(out card_).Size(Side)).Center(), Label(out name_).Sized(Letters.Small).Center().Height(NameHeight))
            .Tight()
            .Width(168)
            .Height(Side + NameHeight + 6);

    public void Show(int parcel)
    {
        parcel_ = parcel;
        uItemCardFunc.InitItem(card_, parcel, 0);
        card_.onClick_ = OnTap;
        if (CostumeRules.SkinOf(parcel) is { } skin) name_.SetLevelString(skin.Name);
    }

    private void OnTap() => uCostume_DetailPopup.OpenFor(parcel_);
}

/// <summary>A cell of a list that is just an item's card.</summary>
public class CardCell : Component, ILook
{
    [Ui] private uItemCard card_;

    protected virtual float Side => 100;

    Box ILook.Look() => Layers(Widget(out card_).Size(Side)).Size(Side);

    public uItemCard Show(int itemIndex, Action tapped)
    {
        uItemCardFunc.InitItem(card_, itemIndex, 0);
        card_.onClick_ = tapped;
        return card_;
    }
}

public class LargeCardCell : CardCell
{
    public const float Large = 128;

    protected override float Side => Large;
}
