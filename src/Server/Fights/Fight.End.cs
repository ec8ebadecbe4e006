namespace Server.Fights;

// When a round is over, and who has won.
public sealed partial class Fight
{
    /// <summary>A fallen side may still get up again; and the last blow is seen before the result.</summary>
    private static readonly TimeSpan grace = TimeSpan.FromSeconds(1);

    private readonly DungeonType type;
    private DateTime? decidedSince;
    private int round;

    /// <summary>Look at it after each call. The broadcast that this call returned goes out first.</summary>
    public FightOutcome? Outcome { get; private set; }

    private long loweredBy, toldOfOthers;

    private int WholeBossHp => field > 0 ? field : field = GuildRaidRules.BossHp(setUp.Dungeon);

    /// <summary>What the boss has lost in this fight so far.</summary>
    public long BossDamage { get; private set; }

    /// <summary>What is left of a guild's boss.</summary>
    public long BossHp { get; private set; }

    private bool HasBoss => type is DungeonType.Raid or DungeonType.Guild_Raid;

    private RefereeUnit? Boss => units.Find(static unit => unit.UserId == Monsters);

    private bool IsFirstOfTwoRounds => setUp.Pairs.Count > 0 && round == 0;

    /// <summary>Other rooms have worn the guild's boss down to this. The members hear it with the next broadcast.</summary>
    public void LowerBoss(long hp)
    {
        if (hp >= BossHp) return;
        loweredBy += BossHp - Math.Max(hp, 0);
        BossHp = Math.Max(hp, 0);
    }

    /// <summary>The other side wins.</summary>
    public void Surrender(long userId, DateTime now)
    {
        if (Outcome is not null || setUp.Members.FirstOrDefault(member => member.UserId == userId) is not { } loser) return;
        if (units.Count == 0) Judge(now, [], []);
        End(teamAWins: loser.PlayerProfile is { IamATeam: false }, giveUp: true);
    }

    private void CountBossDamage()
    {
        if (Boss is not { } boss || boss.Taken <= BossDamage) return;
        (BossHp, BossDamage) = (Math.Max(BossHp - (boss.Taken - BossDamage), 0), boss.Taken);
    }

    /// <summary>
    /// On the field a guild's boss is endless, and the referee knows only this fight. The members hear what other parties have taken,
    /// to which their screens add their own, and each hit leaves him with that much less.
    /// </summary>
    private void KeepBossInStep(List<DeathMatchSyncInfo> records)
    {
        if (setUp.BossHp == 0 || Boss is not { } boss) return;
        long others = Math.Max(0, WholeBossHp - setUp.BossHp) + loweredBy, left = boss.MaxHp - BossDamage - others;
        if (others > toldOfOthers)
        {
            outgoing.Add(BossRecord(boss, eDamageResultType.GuildRaidBossHp, left, left + others - toldOfOthers));
            outgoing.Add(BossRecord(boss, eDamageResultType.GuildRaidDamage, toldOfOthers = others, 0));
        }
        foreach (var hit in records.Where(record => record.Is(SyncType.Damage) && record.TargetGuid == boss.Actor && record.IntParam1 > 0))
            hit.IntParam1 = (int)Math.Max(1, hit.IntParam1 - others);
    }

    private static DeathMatchSyncInfo BossRecord(RefereeUnit boss, eDamageResultType kind, long value, long before) => new()
    {
        Type = unchecked((sbyte)SyncType.Damage), OwnerGuid = boss.Actor, TargetGuid = boss.Actor, FloatParam1 = (int)kind,
        IntParam1 = (int)Math.Clamp(value, 0, int.MaxValue), IntParam2 = (int)Math.Clamp(before, 0, int.MaxValue),
    };

    private void Decide()
    {
        double a = ShareOf(teamA: true), b = setUp.BossHp > 0 ? BossHp : ShareOf(teamA: false);
        bool fallen = a <= 0 || b <= 0, pairsDone = IsFirstOfTwoRounds && setUp.Pairs.All(pair => !Stands(pair.A) || !Stands(pair.B));
        bool timeOut = Elapsed >= (HasBoss ? BattleTimes.AgainstMonsters(type) : BattleTimes.OfDuel(type, round));
        decidedSince = fallen || pairsDone ? decidedSince ?? judged : null;
        if (!timeOut && !(judged - decidedSince >= grace)) return;
        if (IsFirstOfTwoRounds && !fallen)
        {
            (round, IsRunning) = (1, false);
            outgoing.Add(new() { Type = (sbyte)SyncType.NextRound });
        }
        else
        {
            // A tie goes to team B, which defends.
            End(teamAWins: HasBoss ? b <= 0 : a > b, timeOut: !fallen);
        }
    }

    private void End(bool teamAWins, bool timeOut = false, bool giveUp = false)
    {
        IsRunning = false;
        Outcome = new(teamAWins ? FightOutcome.TeamA : FightOutcome.TeamB, timeOut, giveUp, Elapsed, [.. Heroes]) { BossDamage = BossDamage };
        if (setUp.Pairs.Count > 0) outgoing.Add(new() { Type = (sbyte)SyncType.Result, IntParam1 = Outcome.WinsTeam });
    }

    private bool Stands(long userId) => units.Exists(unit => unit.UserId == userId && unit.Hp > 0);

    private double ShareOf(bool teamA)
    {
        var side = units.FindAll(unit => unit.IsATeam == teamA);
        return side.Sum(static unit => (double)unit.Hp) / Math.Max(1, side.Sum(static unit => (double)unit.MaxHp));
    }
}
