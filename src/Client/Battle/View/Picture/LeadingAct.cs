using Host;

/// <summary>Who leads the moment, whom he means, and with what. Of all who act at once he alone stands out. Only the picture
/// asks.</summary>
public sealed class LeadingAct : QelSingleton<LeadingAct>
{
    // In seconds: how long an act may take to land, how long it is read from then on, and how long it is remembered while nobody else acts.
    private const float LongestWait = 1.4f, ReadingTime = 0.5f, MemoryTime = 0.9f;

    // The player's ultimates are read longer.
    private const float UltimateReadingTime = 1.2f;

    /// <summary>A later rank takes the lead from an earlier one.</summary>
    public enum Rank { Blow, Skill, Ultimate }

    private sealed record Act(ZORBattleObject By, ZORBattleObject? Prey, Rank Rank)
    {
        public float Until { get; set; }
        public bool HasLanded { get; set; }
    }

    private Act? now;

    // The next act of each side.
    private readonly Act?[] waiting = new Act?[2];

    private static Act? Now => instance is { } lead ? lead.now : null;

    public static ZORBattleObject? By => Now is { } act ? act.By : null;

    /// <summary>Those for whom the leading act is meant.</summary>
    public static IReadOnlyList<ZORBattleObject> Targets =>
        Now is not { } act ? []
        : act.Rank > Rank.Blow ? act.By.MeantFor
        : act.Prey is { } prey ? [prey]
        : [];

    public static bool IsSkill => Now is { Rank: > Rank.Blow };
    public static bool IsUltimate => Now is { Rank: Rank.Ultimate };

    /// <summary>Whether the leading act still has to strike.</summary>
    public static bool IsAwaited => Now is { HasLanded: false };

    /// <summary>What is stronger leads at once; the rest waits until the last one has been read.</summary>
    public static void Begin(ZORBattleObject by, Rank rank, ZORBattleObject? prey = null)
    {
        if (instance is not { } lead) return;
        var act = new Act(by, prey, rank);
        ref var next = ref lead.waiting[SideOf(by)];
        if (lead.IsFree || rank > lead.now!.Rank) lead.Follow(act);
        else if (next is null || rank >= next.Rank) next = act;
    }

    /// <summary>An act of this unit has struck, maybe not for the first time.</summary>
    public static void Land(ZORBattleObject by)
    {
        if (instance is not { } lead) return;
        ref var next = ref lead.waiting[SideOf(by)];
        if (next is not null && next.By == by) next = null;
        if (lead.now is not { HasLanded: false } act || act.By != by) return;
        (act.HasLanded, act.Until) = (true, (float)Clock.Time + (act.Rank == Rank.Ultimate ? UltimateReadingTime : ReadingTime));
    }

    private bool IsFree => now is not { By.IsDead: false } || Clock.Time >= now.Until;

    private static int SideOf(ZORBattleObject unit) => unit.IsTeam(BattleSystem.BattleActor.Team.Enemy) ? 1 : 0;

    protected override void OnFrame()
    {
        // All whom he means have fallen before he struck.
        if (now is { HasLanded: false } act && Targets.Any() && Targets.All(static one => one.IsDead)) Land(act.By);
        if (!IsFree) return;
        // First the other side.
        int last = now is null ? 1 : SideOf(now.By);
        var next = Living(waiting[1 - last]) ?? Living(waiting[last]);
        bool isOver = now is not { By.IsDead: false } || Targets.All(static one => one.IsDead) || Clock.Time >= now.Until + MemoryTime;
        if (next != null) Follow(next);
        else if (isOver) now = null;
        Array.Clear(waiting);

        static Act? Living(Act? act) => act is { By.IsDead: false, Prey: null or { IsDead: false } } ? act : null;
    }

    private void Follow(Act act)
    {
        now = act;
        act.Until = (float)Clock.Time + LongestWait;
    }
}
