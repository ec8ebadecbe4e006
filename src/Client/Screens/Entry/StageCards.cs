using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>A line with all that a dungeon can drop; the reward of the first win leads it.</summary>
public class DropCards : Component, ILook
{
    private const float CardSize = 72, LineOfSmaller = 64, SizeOfLast = 0.86f;
    public const int InOneLine = 5;

    /// <summary>How many cards stand in a line that has the whole width of a sheet.</summary>
    public const int InWideLine = 7;

    [Ui] private uGrid rewardGrid_;

    private readonly List<uBattleEntry_RewardSlot> cards = [];

    /// <summary>The cards are at most this large.</summary>
    public float Largest { set => rewardGrid_.LargestCell = new(value); }

    Box ILook.Look()
    {
        var line = Cards(out rewardGrid_, CardSize);
        rewardGrid_.ChildAlignment = Alignment.MiddleLeft;
        return line;
    }

    /// <param name="without">Items that are left out.</param>
    /// <param name="last">Items that come behind the others, a little smaller.</param>
    /// <param name="line">More than these get a second line instead of small cards.</param>
    public void Show(DungeonTable dungeon, bool marksFirst = true, int[]? without = null, int[]? last = null, int? line = null)
    {
        var rewards = ItemHelper.GetDungeonRewardItemList(dungeon);
        rewards.RemoveAll(reward => without?.Contains(reward.ItemTable?.Index ?? 0) == true);
        // The reward of the first win, while there is one.
        int first = Dungeon.instance.IsCleared(dungeon.Index) ? 0 : ItemHelper.GetDungeonDropTable(dungeon)?.FirstWinItemIndex ?? 0;
        int leading = rewards.FirstOrDefault().ItemTable?.Index == first ? 1 : 0;
        if (last is not null)
            rewards = [.. rewards.Take(leading), .. rewards.Skip(leading).OrderBy(reward => last.Contains(reward.ItemTable?.Index ?? 0))];
        if (line is { } most)
            GetComponent<LayoutElement>()!.MinHeight = rewards.Count > most ? 2 * LineOfSmaller + rewardGrid_.Spacing.Y : CardSize;
        while (cards.Count < rewards.Count) cards.Add(EntryCard.Make<uBattleEntry_RewardSlot>(rewardGrid_.Transform));
        foreach (var (index, card) in cards.Index())
        {
            var (row, count, isEventItem) = rewards.ElementAtOrDefault(index);
            int item = row?.Index ?? 0;
            card.Transform.LocalScale = new(index >= leading && last?.Contains(item) == true ? SizeOfLast : 1);
            if (count > 1) card.Init(item, count);
            else card.Init(item, isEventItem);
            card.SetFirstReward(marksFirst && index < leading);
        }
    }
}

/// <summary>A line with the enemies of a dungeon, its boss first.</summary>
public class MonsterCards : Component, ILook
{
    [Ui] private uGrid monsterGrid_;

    private readonly List<uBattleEntry_MonsterSlot> monsterSlots_ = [];

    Box ILook.Look()
    {
        var line = Cards(out monsterGrid_, 72);
        monsterGrid_.ChildAlignment = Alignment.MiddleLeft;
        return line;
    }

    /// <param name="isStory">The story's scenes may have a boss of their own.</param>
    /// <param name="cards">How many of the stage's kinds of enemies are shown, up to seven.</param>
    public void Show(int dungeonIndex, bool isStory = false, int cards = GameConsts.MaxPartyMembers)
    {
        foreach (var (slot, monster) in Slots(cards).Zip(KindsIn(dungeonIndex, isStory)))
            slot.Init(monster.Unit, monster.Evolve, monster.Level);
    }

    /// <summary>The boss first; a unit below 1 stands for none.</summary>
    internal static (int Unit, int Evolve, int Level)[] KindsIn(int dungeonIndex, bool isStory)
    {
        var level = BattleLevelTable.GetData(dungeonIndex);
        return
        [
            (isStory ? level.MonIdx6 : level.MonIdx1, level.BossEvolve, level.BossLv),
            (level.MonIdx2, level.NamedEvolve, level.NamedLv), (level.MonIdx3, level.NamedEvolve, level.NamedLv),
            (level.MonIdx4, level.NormalEvolve, level.NomalLv), (level.MonIdx5, level.NormalEvolve, level.NomalLv),
            (level.MonIdx6, level.NormalEvolve, level.NomalLv), (level.MonIdx7, level.NormalEvolve, level.NomalLv),
        ];
    }

    internal static List<HeroProfile> GuardsOf(MazeSpotTable spot) =>
        Qel.Logics.Maze.instance.GetPvpSpotData(spot.Index)?.PlayerProfile?.HeroProfiles?.FindAll(static hero => hero?.HeroId > 0) ?? [];

    /// <summary>A spot of the maze may be guarded by another player's heroes, or keep to itself what waits there.</summary>
    public void Show(MazeSpotTable spot)
    {
        if (spot.eSpotType is SpotType.Monster or SpotType.Boss)
        {
            Show(spot.DungeonIndex);
            return;
        }
        var guards = GuardsOf(spot);
        foreach (var (place, slot) in Slots(GameConsts.MaxPartyMembers).Index()) slot.Init(guards.ElementAtOrDefault(place));
    }

    private List<uBattleEntry_MonsterSlot> Slots(int count)
    {
        while (monsterSlots_.Count < count) monsterSlots_.Add(EntryCard.Make<uBattleEntry_MonsterSlot>(monsterGrid_.Transform));
        return monsterSlots_;
    }
}
