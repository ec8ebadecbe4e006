namespace Server.Fights;

/// <summary>
/// The fight of one room: lets its members' records through, adds what the referee makes of them, and knows when it is over.
/// A fight has no thread and no clock of its own: its room calls it, one call at a time, and sends what it returns to all members.
/// </summary>
public sealed partial class Fight : IDisposable
{
    private const long Monsters = 0;

    /// <summary>After a standstill of the server, the referee makes up for no more than this at once.</summary>
    private const float LongestStride = 5;

    private readonly FightSetUp setUp;
    private readonly IReferee? referee;
    private readonly HashSet<long> absent;
    private readonly List<DeathMatchSyncInfo> outgoing = [];
    private List<RefereeUnit> units = [];
    private DateTime began, judged;
    private int sequence;

    /// <summary>Who has given up. If he does so during the count-in, it holds from the start, as a room can't end before.</summary>
    private long? quitter;

    /// <summary>Make it as soon as the parties are fixed, so that the referee loads while the players do.</summary>
    public Fight(IReferees? referees, FightSetUp setUp)
    {
        this.setUp = setUp;
        type = DungeonTable.GetData(setUp.Dungeon).eDungeonType;
        absent = [.. setUp.Members.Where(static member => member.ConnectState != MultiplayConnectType.Connect).Select(static member => member.UserId)];
        BossHp = setUp.BossHp;
        referee = referees?.Open(new() { PartyId = setUp.PartyId, Dungeon = setUp.Dungeon, Members = [.. setUp.Members] });
        if (referee is null) Fault = "This server has no referees.";
    }

    /// <summary>Until then a call would have to wait for the referee, so the room doesn't start before.</summary>
    public bool IsReady => referee is not { IsReady: false };

    /// <summary>A round has been started and isn't decided.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Why the referee can't go on. The fight is void then.</summary>
    public string? Fault { get; private set; }

    /// <summary>The member who drives the monsters and the heroes of those who are absent.</summary>
    public long Simulator { get; set; }

    /// <summary>How many records were kept back because their sender had no right to them.</summary>
    public int Refused { get; private set; }

    /// <summary>At first those are absent whose record doesn't say that they are connected. Who comes or goes is no longer in the
    /// background.</summary>
    public void SetAbsent(long userId, bool isAbsent)
    {
        inBackground.Remove(userId);
        if (isAbsent) absent.Add(userId);
        else absent.Remove(userId);
    }

    /// <summary>The time of a round runs from here.</summary>
    public void Start(DateTime now)
    {
        if (IsRunning || Outcome is not null) return;
        (IsRunning, began, judged, decidedSince) = (true, now, now, null);
        Judge(now, [], []);
        if (quitter is { } early) Surrender(early, now);
    }

    /// <summary>Every batch gets its broadcast, also one of which nothing is left: its sender waits for it.</summary>
    public MultiplayGameSyncBroadcast Take(long sender, IReadOnlyList<DeathMatchSyncInfo>? records, DateTime now)
    {
        if (Outcome is null && setUp.Members.Any(member => member.UserId == sender))
        {
            var sound = Sift(sender, records ?? []);
            Judge(now, sender == Simulator ? [sender, Monsters, .. absent, .. inBackground] : [sender], sound);
            if (sound.Exists(static record => record.Is(SyncType.Result))) quitter ??= sender;
            if (IsRunning && quitter is { } loser) Surrender(loser, now);
        }
        return Flush(sender);
    }

    /// <summary>Ten times a second: what burns or heals over time, and the end. Nothing when there is nothing to tell.</summary>
    public MultiplayGameSyncBroadcast? Tick(DateTime now)
    {
        if (IsRunning) Judge(now, [], []);
        return outgoing.Count > 0 ? Flush(0) : null;
    }

    /// <summary>For a member who has come back.</summary>
    public MultiplayGameSnapShotNoti Snapshot(long userId) => new()
    {
        UserId = userId,
        MultiplaySnapShot = [.. Heroes.Select(hero => new MultiplaySnapShot
        {
            UserId = hero.UserId, HeroId = hero.HeroId, BattleObjIdx = (byte)hero.Actor, ElapseTime = Elapsed, Hp = hero.Hp,
            PosX = hero.PosX, PosY = hero.PosY, PosZ = hero.PosZ,
        })],
    };

    public void Dispose()
    {
        IsRunning = false;
        referee?.Dispose();
    }

    private int Elapsed => (int)(judged - began).TotalSeconds;

    private IEnumerable<RefereeUnit> Heroes => units.Where(static unit => unit.UserId != Monsters);

    private void Judge(DateTime now, List<long> speaksFor, List<DeathMatchSyncInfo> records, bool listsEffects = false)
    {
        if (Fault is not null) return;
        float seconds = 0;
        if (IsRunning && now > judged) (seconds, judged) = (MathF.Min((float)(now - judged).TotalSeconds, LongestStride), now);
        RefereeReport report;
        try
        {
            report = referee!.Judge(new() { Seconds = seconds, SpeaksFor = speaksFor, Records = records, ListsEffects = listsEffects });
        }
        catch (Exception e)
        {
            (Fault, IsRunning) = ($"The referee has failed: {e}", false);
            return;
        }
        (units, summons, effects) = (report.Units ?? [], report.Summons ?? [], report.Effects ?? []);
        Refused += report.Refused;
        if (IsRunning) KeepBossInStep(report.Records ?? []);
        outgoing.AddRange(report.Records ?? []);
        if (!IsRunning) return;
        CountBossDamage();
        Decide();
    }

    private MultiplayGameSyncBroadcast Flush(long sender)
    {
        var broadcast = new MultiplayGameSyncBroadcast
        {
            PartyId = setUp.PartyId, UserId = sender, Result = true, SyncSeq = ++sequence, SyncInfoLists = [.. outgoing], ElapseTime = Elapsed,
        };
        outgoing.Clear();
        return broadcast;
    }
}
