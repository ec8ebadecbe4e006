/*
 * Adds up what the battles of a run bring in, for a summary of the whole run. SetRewards,
 * SetCatalogMonsters and SetMazeBox add to the totals after each battle, and the getters read
 * them. Begin and ClearInfo empty the totals through ClearRewardsInfo, so a summary has to be read
 * before either runs. Things that stack are summed by id, while gear, heroes and spirits are kept
 * as single ids.
 */
using System.Globalization;
using Qel.Shared;

namespace Qel.Logics;

/// <remarks>What a run has gained in all, in the order in which it came.</remarks>
public partial class ContinuousBattle
{
    /// <summary>A monster that was caught for the catalog.</summary>
    public record UnitReward(int id, int count, string icon);

    /// <summary>
    /// Maps an id to its summed count. An id keeps the place of its first gain when more of it
    /// comes.
    /// </summary>
    private readonly OrderedDictionary<int, int> gainResourceList_ = [], itemRewards_ = [], catalogMonsterRewards_ = [];
    private readonly OrderedDictionary<int, int> mazeBoxRewards_ = [];
    private readonly List<long> equipItemRewards_ = [], heroRewards_ = [], spiritRewards_ = [];
    /// <summary>
    /// Levels by hero id, filled when a run of stages starts. ClearRewardsInfo leaves them alone.
    /// </summary>
    private readonly Dictionary<long, int> startHeroLevels_ = [];
    private int userExp_, heroExp_;

    /// <summary>Before the player has received them, so that only what he has room for counts.</summary>
    public void SetRewards(Rewards? rewards)
    {
        if (rewards is null) return;
        SetRewardResource(eResrouceType.PVPCoin, rewards.KnightMedal);
        SetRewardResource(eResrouceType.HeroCoin, rewards.HeroCoin);
        SetRewardResource(eResrouceType.FriendCoin, rewards.FriendCoin);
        SetRewardResource(eResrouceType.DeathMatchCoin, rewards.DeathMatchCoin);
        SetRewardResource(eResrouceType.GrandArenaCoin, rewards.GrandArenaCoin);
        SetRewardResource(eResrouceType.GuildWarCoin, rewards.GuildWarCoin);
        foreach (var item in (rewards.Items ?? []).Concat(rewards.SubItems ?? [])) Count(itemRewards_, item.Id, item.Count);
        equipItemRewards_.AddRange((rewards.EquipItems ?? []).Concat(rewards.SubEquipItems ?? []).Select(static gear => gear.Serial));
        heroRewards_.AddRange((rewards.HeroRewards ?? []).Select(static hero => hero.Id));
        spiritRewards_.AddRange((rewards.SpiritRewards ?? []).Select(static spirit => spirit.Id));
        // A negative amount counts as 0, so the total never shrinks through a battle.
        userExp_ += Math.Max(rewards.UserExp, 0);
        heroExp_ += Math.Max(rewards.HeroExp, 0);
    }

    private void SetRewardResource(eResrouceType kind, int count)
    {
        if (count < 1) return;
        int item = ItemHelper.GetResourceIndex(kind);
        // Cuts the gain down to the room left. With a maximum of 1000 and 950 held, a gain of 80
        // counts as 50; with 1000 held nothing is left and no entry is made.
        if (User.instance.CheckResourceMax(kind, count))
            count = (int)(User.instance.GetResourceMaxValue(kind) - ItemHelper.GetResourceCount(item));
        if (count >= 1) Count(gainResourceList_, item, count);
    }

    /// <summary>
    /// The list names a monster once for each catch: 5, 5, 8 adds two to 5 and one to 8. Null adds
    /// nothing.
    /// </summary>
    public void SetCatalogMonsters(List<int>? monsters) => monsters?.ForEach(monster => Count(catalogMonsterRewards_, monster, 1));

    public void SetMazeBox(int boxID)
    {
        // An id of 0 or below stands for no box and is ignored.
        if (boxID > 0) Count(mazeBoxRewards_, boxID, 1);
    }

    public void ClearRewardsInfo()
    {
        foreach (var totals in new[] { gainResourceList_, itemRewards_, catalogMonsterRewards_, mazeBoxRewards_ }) totals.Clear();
        foreach (var gained in new[] { equipItemRewards_, heroRewards_, spiritRewards_ }) gained.Clear();
        userExp_ = heroExp_ = 0;
    }

    /// <summary>
    /// Builds a new list on each call, so the caller may change it without touching the totals.
    /// </summary>
    public List<Shared.Item> GetResourceRewards() => AsItems(gainResourceList_);
    public List<Shared.Item> GetItemRewards() => AsItems(itemRewards_);
    public List<Shared.Item> GetMazeBoxReward() => AsItems(mazeBoxRewards_);
    /// <summary>
    /// This getter and the next two hand out the live list, which empties under the caller when the
    /// totals are cleared.
    /// </summary>
    public IReadOnlyList<long> GetEquipItemRewards() => equipItemRewards_;
    public IReadOnlyList<long> GetHeroRewards() => heroRewards_;
    public IReadOnlyList<long> GetSpiritRewards() => spiritRewards_;
    public int GetRewardsUserExp() => userExp_;
    public int GetRewardsHeroExp() => heroExp_;

    public List<UnitReward> GetCatalogMonsterRewards() =>
        [
            .. catalogMonsterRewards_.Select(static caught => new UnitReward(
                caught.Key,
                caught.Value,
                UnitSkinTable.GetData(UnitTable.GetData(caught.Key).Skin).Icon.ToString(CultureInfo.InvariantCulture)
            )),
        ];

    /// <summary>
    /// Compares the hero's present level with the one saved at the start: from 12 to 15 gives 3. A
    /// hero who is gone, or wasn't in the party then, gives 0.
    /// </summary>
    public int GetHeroLevelUpValue(long heroId) =>
        Hero.instance.GetHero(heroId) is { } hero && startHeroLevels_.TryGetValue(heroId, out int start) ? hero.Level - start : 0;

    /// <summary>
    /// A new key starts from 0 and is appended; a known one is raised in place, which keeps the
    /// order of first gains.
    /// </summary>
    private static void Count(OrderedDictionary<int, int> totals, int key, int count) =>
        totals[key] = totals.GetValueOrDefault(key) + count;

    private static List<Shared.Item> AsItems(OrderedDictionary<int, int> totals) =>
        [.. totals.Select(static total => new Shared.Item { Id = total.Key, Count = total.Value })];
}
