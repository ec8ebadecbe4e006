using Host;
using Qel.Shared;
using static Kit;

/// <summary>Every costume that the wheel can give.</summary>
[Template("uis/kor/lobby/costume_reward_popup")]
public class uCostume_RewardInfo : UIBase, ILook
{
    [Ui] private uCostume_SeasonList seasonList_;
    [Ui] private uCostume_NormalList normalList_;

    public uCostume_RewardInfo() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        Popup(
            PopupSize.Wide,
            Title("title"),
            OnClose,
            Heading("season"),
            Widget(out seasonList_).Grow(),
            Heading("normal"),
            Widget(out normalList_).Grow(2)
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

    [Ui] private InfiniteScroll<CardCell> scroll_;

    private List<ItemTable> rewardList_ = [];

    Box ILook.Look() => ListOf(out scroll_);

    public void Init()
    {
        scroll_.PlaceSize = 100;
        scroll_.Setup((index, cell) => cell.Show(rewardList_[index].Index, () => uCostume_DetailPopup.OpenFor(rewardList_[index].Index)));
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

/// <summary>A cell of a list that is just an item's card.</summary>
public class CardCell : Component, ILook
{
    [Ui] private uItemCard card_;

    Box ILook.Look() => Layers(Widget(out card_).Size(100)).Size(100);

    public uItemCard Show(int itemIndex, Action tapped)
    {
        uItemCardFunc.InitItem(card_, itemIndex, 0);
        card_.onClick_ = tapped;
        return card_;
    }
}
