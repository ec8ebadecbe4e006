using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>What raid and guild raid have in common. Here: their bosses, and which one is chosen at which difficulty.</summary>
public abstract partial class RaidLogic<T> : BaseLogic<T>, IRaidLogic where T : RaidLogic<T>
{
    private readonly OrderedDictionary<int, BossRaidTable> bossRaidTables_ = [];

    public abstract DungeonType Content { get; }

    public IEnumerable<int> BossKeys => bossRaidTables_.Keys;
    public List<BossRaidTable> BossRaidTableList => [.. bossRaidTables_.Values];
    public int RaidCount => bossRaidTables_.Count;

    /// <summary>A boss key, which isn't the key of his row.</summary>
    public int SelectedBoss { get; private set; } = 1;
    public BossRaidTable? SelectedTable => GetBossRaidTable(SelectedBoss);
    public Dungeon.Difficulty RaidDifficulty { get; protected set; }

    protected abstract RaidType Kind { get; }

    public override void OnCreate()
    {
        Listen<DungeonDifficulty>(OnDungeonDifficulty);
        BindPushes();
    }

    public override void OnInit()
    {
        ClearUserParty();
        bossRaidTables_.Clear();
        foreach (var (place, row) in RaidRules.Bosses(Kind).Index()) bossRaidTables_.TryAdd(KeyOf(row, place), row);
        (SelectedBoss, RaidDifficulty) = (1, Dungeon.Difficulty.Easy);
    }

    /// <summary>The bosses stay: this also runs when a room is destroyed.</summary>
    public override void OnCleanUp() => ClearInviteList();

    public BossRaidTable? GetBossRaidTable(int bossIndex) => bossRaidTables_.GetValueOrDefault(bossIndex);

    /// <summary>0 when no boss has that dungeon.</summary>
    public int GetBossTabNum(int dungeonIndex) =>
        bossRaidTables_.Values.FirstOrDefault(row => row.DungeonIndex.Contains(dungeonIndex))?.TabNum ?? 0;

    public void SelectBoss(int bossIndex)
    {
        if (bossRaidTables_.ContainsKey(bossIndex)) SelectedBoss = bossIndex;
        CheckMaxDifficulty();
    }

    public void CheckMaxDifficulty()
    {
        if (SelectedTable is not { } row) return;
        RaidDifficulty = (Dungeon.Difficulty)
            Math.Min((int)RaidDifficulty, Math.Max(0, Array.FindLastIndex(row.DungeonIndex, static dungeon => dungeon >= 1)));
    }

    /// <param name="place">Among the bosses, from 0.</param>
    protected abstract int KeyOf(BossRaidTable row, int place);

    private void OnDungeonDifficulty(DungeonDifficulty chosen)
    {
        if (chosen.DungeonType != Content) return;
        RaidDifficulty = (Dungeon.Difficulty)chosen.Difficulty;
        CheckMaxDifficulty();
    }
}
