using Qel.Shared;
using ItemType = Qel.Objects.Item.ItemType;

public partial class uRewardPopup
{
    // What one pays with is shown as the item that stands for it.
    private static readonly (Func<Rewards, int> Amount, int Item)[] currencies =
    [
        (static r => r.Dia, 9996),
        (static r => r.GameMoney, 9999),
        (static r => r.Engergy, 9997),
        (static r => r.KnightMedal, 9991),
        (static r => r.BlueDia, 9975),
        (static r => r.FreeBlueDia, 9965),
        (static r => r.GreenDia, 9990),
        (static r => r.HeroCoin, 9989),
        (static r => r.FriendCoin, 9985),
        (static r => r.DeathMatchCoin, 9983),
        (static r => r.DeathMatchTicket, 9980),
        (static r => r.OccupyTicket, 9982),
        (static r => r.CompetitionTicket, 9981),
        (static r => r.RaidTicket, 10000),
        (static r => r.GuildCoin, 9984),
        (static r => r.GrandArenaCoin, 9972),
        (static r => r.GrandArenaTicket, 9971),
        (static r => r.GuildWarCoin, 10021),
    ];

    /// <param name="isAllowEmpty">Otherwise the window closes when there is nothing to show.</param>
    public void SetRewards(Rewards? rewards, Action? closeCallback, bool isAllowEmpty)
    {
        onCloseCallback_ = closeCallback;
        rewards_.Clear();
        if (rewards is not null) Add(rewards);
        if (rewards_.Count == 0 && !isAllowEmpty) OnVerify();
        else ShowRewards();
    }

    private void Add(Rewards rewards)
    {
        foreach (var (amount, item) in currencies)
            if (amount(rewards) > 0) AddRewards(ItemType.Item, item, amount(rewards));
        rewards.HeroRewards?.ForEach(hero => AddReward(hero.Id));
        rewards.SpiritRewards?.ForEach(spirit => rewards_.Add(new() { type_ = RewardInfo.Type.Spirit, spiritId = spirit.Id }));
        rewards.EquipItems?.ForEach(equip => AddRewards(ItemType.EquipItem, equip.Serial, 0));
        rewards.SubEquipItems?.ForEach(equip => AddRewards(ItemType.EquipItem, equip.Serial, 0));
        rewards.Items?.ForEach(item => AddRewards(ItemType.Item, item.Id, item.Count));
        rewards.SubItems?.ForEach(item => AddRewards(ItemType.Item, item.Id, item.Count));
        rewards.SkinItemList?.ForEach(item => AddRewards(ItemType.Item, item.Id, item.Count));
    }

    public void SetRewards(ItemType type, long index, int count, Action? closeCallback)
    {
        onCloseCallback_ = closeCallback;
        AddRewards(type, index, count);
        ShowRewards();
    }

    public void AddRewards(ItemType type, long index, int count) =>
        rewards_.Add(
            new()
            {
                type_ = RewardInfo.Type.Item,
                itemTypeInfo_ = new(type, Qel.Objects.Item.LimitType.None, ItemSubType.None, index, count),
            }
        );

    public void AddReward(long heroId) => rewards_.Add(new() { type_ = RewardInfo.Type.Hero, heroId = heroId });

    public void AddRewardIcon(string folder, string icon, string name) =>
        rewards_.Add(new() { type_ = RewardInfo.Type.Icon, iconFolder = folder, icon = icon, name = name });

    public void SetIcon(ItemTable item)
    {
        AddRewards(item.eItemType == Qel.Shared.ItemType.Equipment ? ItemType.EquipItem : ItemType.Item, item.Index, 1);
        ShowRewards();
    }

    public void SetIcon(string iconFolder, string icon, string name)
    {
        rewards_.Clear();
        AddRewardIcon(iconFolder, icon, name);
        ShowRewards();
    }
}
