namespace Server.Fights;

/// <summary>Whose fight it is. Each call is a transaction of its own, and comes once.</summary>
internal interface IFightHost
{
    void Ended(FightOutcome outcome);

    /// <summary>The fight is void: its referee has died, or its end couldn't be saved.</summary>
    void Failed();
}

/// <summary>
/// The fights that go on, by the id of their room or party. Records pass here many times a second without a look into the store,
/// so this is the one place where the server keeps something in fields. It is called only by who holds the realm.
/// </summary>
internal sealed class Relay(Realm realm)
{
    private readonly Dictionary<int, Entry> fights = [];

    /// <summary>A referee is still loading his battle.</summary>
    public bool IsLoading => fights.Values.Any(static entry => !entry.Fight.IsReady);

    public Fight Open(FightSetUp setUp, IFightHost host)
    {
        Close(setUp.PartyId);
        return (fights[setUp.PartyId] = new(setUp.PartyId, new(realm.Referees, setUp), host, [.. setUp.Members.Select(static member => member.UserId)])).Fight;
    }

    public Fight? Find(int partyId) => fights.GetValueOrDefault(partyId)?.Fight;

    /// <summary>Nothing is taken any more from a player who has left, nor sent to him.</summary>
    public void Exclude(int partyId, long userId) => fights.GetValueOrDefault(partyId)?.Members.Remove(userId);

    public void Close(int partyId)
    {
        if (fights.Remove(partyId, out var entry)) entry.Fight.Dispose();
    }

    public void CloseAll() => fights.Keys.ToList().ForEach(Close);

    public void Take(int partyId, long sender, IReadOnlyList<DeathMatchSyncInfo>? records)
    {
        if (fights.GetValueOrDefault(partyId) is { Fight.IsReady: true } entry && entry.Members.Contains(sender)) Tell(entry, entry.Fight.Take(sender, records, realm.Now));
    }

    public void Tick()
    {
        foreach (var entry in fights.Values.ToList()) Tell(entry, entry.Fight.Tick(realm.Now));
    }

    private void Tell(Entry entry, MultiplayGameSyncBroadcast? broadcast)
    {
        if (broadcast is not null) entry.Members.ForEach(member => realm.DeliverInRoom?.Invoke(member, entry.PartyId, broadcast));
        if (entry.IsOver || entry.Fight is { Outcome: null, Fault: null }) return;
        entry.IsOver = true;
        if (entry.Fight.Outcome is not { } outcome) realm.Fault(entry.Fight.Fault!);
        else if (Try(() => entry.Host.Ended(outcome))) return;
        Try(entry.Host.Failed);
    }

    private bool Try(Action change)
    {
        try
        {
            realm.Change(change);
            return true;
        }
        catch (Exception e)
        {
            realm.Fault($"The end of a fight failed: {e}");
            return false;
        }
    }

    private sealed record Entry(int PartyId, Fight Fight, IFightHost Host, List<long> Members)
    {
        public bool IsOver { get; set; }
    }
}
