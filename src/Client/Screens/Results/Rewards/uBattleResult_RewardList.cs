/*
 * Turns a set of rewards into one flat list of index and count pairs and shows each pair as a card
 * in a recycling scroll. Init keeps the rewards and starts RefreshScroll, which waits until the
 * base class has made its list, rebuilds rewardInfoList_ and then gives its length to the scroll.
 * Cards are filled by position through OnCallback_ScrollItemSetup, so the list must be complete
 * before the scroll is given its size.
 */
using System.Collections;
using Host;
using Qel.Shared;

/// <summary>The items, the equipment and the gold of some rewards, as a recycling list of cards.</summary>
public class uBattleResult_RewardList : uFrameListBase<uItemCard>, ILook
{
    public record struct RewardInfo(int Index, int Count);

    /// <summary>From how many rewards on the list scrolls; fewer stand in the middle.</summary>
    private const int Fitting = 3;

    private readonly List<RewardInfo> rewardInfoList_ = [];
    private Rewards? rewards_;

    Box ILook.Look()
    {
        var look = Kit.Place(Kit.ListOf<uItemCard>(out scrollRectEx_, out var grid).Inside());
        CardRow.Design(scrollRectEx_);
        (grid_, grid.Spacing) = (grid, new(8));
        return look;
    }

    public void Init(Rewards? rewards)
    {
        rewards_ = rewards;
        StartTask(RefreshScroll());
    }

    protected override void OnCallback_ScrollItemSetup(int index, uItemCard card)
    {
        // A position past the end leaves the card as it is.
        if (index < rewardInfoList_.Count) card.ShowReward(rewardInfoList_[index].Index, rewardInfoList_[index].Count);
    }

    private IEnumerator RefreshScroll()
    {
        while (!IsMakeListCompleted) yield return null;
        SetItemList();
        CardRow.Fit(scrollRectEx_, grid_!, rewardInfoList_.Count, Fitting);
        scroll_.Clear();
        scroll_.SetScrollSize(rewardInfoList_.Count, false);
        scroll_.SetScrollPosition(0);
    }

    private void SetItemList()
    {
        rewardInfoList_.Clear();
        rewardInfoList_.AddRange((rewards_?.Items ?? []).Select(static item => new RewardInfo(item.Id, item.Count)));
        // Equal pieces share one card: Ids 5, 5 and 8 become (5, 2) and (8, 1).
        var pieces = (rewards_?.EquipItems ?? []).CountBy(static piece => piece.Id);
        rewardInfoList_.AddRange(pieces.Select(static like => new RewardInfo(like.Key, like.Value)));
        if (rewards_?.GameMoney > 0) rewardInfoList_.Add(new(ItemCode.Gold, rewards_.GameMoney));
    }
}
