using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;

/// <summary>What a result screen has to show as won. The lists are the screen's own, and are changed here.</summary>
public class ResultRewardInfo
{
    public int gainGold_, gainDia_;
    public List<UnitReward>? gainHeroes_, gainSpirits_, gainMonsters_;
    public List<EquipItem>? gainEquipItems_;
    public List<Item>? gainItems_;

    /// <summary>Runs when the popup closes.</summary>
    public Action? callback_;
    public ItemInfo firstReward_;

    /// <summary>The piece of equipment, hero or spirit that was the reward for the first victory.</summary>
    public Halvex.Cell? firstRewardCell_;

    /// <summary>What the reward for the first victory held, if that is a box.</summary>
    public List<ItemInfo>? FirstBox { get; private set; }

    /// <summary>Works on copies, so that the rewards stay as they are.</summary>
    public static ResultRewardInfo Of(Rewards rewards, List<UnitReward> monsters, Action? callback)
    {
        var info = new ResultRewardInfo();
        info.SetInfo(
            rewards.GameMoney,
            rewards.Dia,
            [.. rewards.HeroRewards ?? []],
            [.. rewards.SpiritRewards ?? []],
            [.. rewards.EquipItems ?? []],
            [.. monsters],
            rewards.Items?.ConvertAll(static item => new Item { Id = item.Id, Count = item.Count }),
            callback
        );
        return info;
    }

    public void SetInfo(
        int gainGold,
        int gainDia,
        List<UnitReward>? gainHeroes,
        List<UnitReward>? gainSpirits,
        List<EquipItem>? gainEquipItems,
        List<UnitReward>? gainMonsters,
        List<Item>? gainItems,
        Action? callback
    )
    {
        gainGold_ = gainGold;
        gainDia_ = gainDia;
        gainHeroes_ = gainHeroes;
        gainSpirits_ = gainSpirits;
        gainMonsters_ = gainMonsters;
        gainEquipItems_ = gainEquipItems;
        gainItems_ = gainItems;
        callback_ = callback;
        firstRewardCell_ = null;
    }

    /// <summary>Takes the reward for the first victory out of the others, so that it is shown once.</summary>
    public void SetFirstReward(ItemInfo firstReward)
    {
        firstReward_ = firstReward;
        if (firstReward.ItemTable is not { } row) return;
        if (row.eItemType == ItemType.Equipment) firstRewardCell_ = Take(gainEquipItems_, piece => piece.Id == row.Index);
        else if (row is { eItemType: ItemType.Consume, eSubType: ItemSubType.HeroLink })
            firstRewardCell_ =
                Take(gainHeroes_, hero => hero.Unit == row.TypeValue) ?? Take(gainSpirits_, spirit => spirit.Unit == row.TypeValue);
        else Subtract(firstReward);
        if (row.eSubType != ItemSubType.Gacha) return;
        FirstBox = Qel.Helpers.ItemHelper.GetRandomBoxItemInfoList(row)?.FindAll(static content => content.ItemTable is not null) ?? [];
        FirstBox.ForEach(Subtract);
    }

    public int GetRewardKindCount() =>
        (gainGold_ > 0 ? 1 : 0)
        + (gainDia_ > 0 ? 1 : 0)
        + firstReward_.Count
        + (gainHeroes_?.Count ?? 0)
        + (gainSpirits_?.Count ?? 0)
        + (gainMonsters_?.Count ?? 0)
        + (gainEquipItems_?.Count ?? 0)
        + (gainItems_?.Count ?? 0);

    private void Subtract(ItemInfo part)
    {
        int code = part.ItemTable!.Index;
        if (code == ItemCode.Dia)
            gainDia_ -= part.Count;
        else if (code == ItemCode.Gold)
            gainGold_ -= part.Count;
        else if (gainItems_?.Find(item => item.Id == code) is { } stack && (stack.Count -= part.Count) <= 0)
            gainItems_.RemoveAll(item => item.Id == code);
    }

    private static T? Take<T>(List<T>? rewards, Predicate<T> wanted) where T : class
    {
        if (rewards?.FindIndex(wanted) is not (>= 0 and int place)) return null;
        var found = rewards[place];
        rewards.RemoveAt(place);
        return found;
    }
}
