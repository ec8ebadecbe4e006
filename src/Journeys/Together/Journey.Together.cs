using System.Collections;
using Host.Desktop;
using Server.Features;

namespace Journeys;

/// <summary>
/// Several players in one journey. All games go in step, a beat of a few frames at a time, and only when every link is quiet; so what
/// happens depends on game time alone, however busy the machine is.
/// </summary>
public sealed partial class Journey
{
    private const string OwnName = "Marigold", Everybody = "all";
    private const float AgreeTime = 10;

    private readonly List<Guest> guests = [];
    private readonly LinkSync linkSync = new();
    private readonly Readings readings = new();

    /// <summary>The own game is loading the tables anew, which its servers read too.</summary>
    private bool areGuestsHeld;

    private List<Guest> Present => guests.FindAll(static guest => guest.IsThere);

    /// <summary>"A,B: order" is for those players; any other line for the own one.</summary>
    private static (string[] Players, string[] Order) Addressed(string line) =>
        InputScript.Words(line) is var words && words[0].EndsWith(':') ? (words[0][..^1].Split(','), words[1..]) : ([OwnName], words);

    /// <summary>Starts the guests' programs while the own player gets ready.</summary>
    private void StartGuests()
    {
        var lines = orders.ConvertAll(static order => Addressed(order.Text));
        bool Does(string player, string order) => lines.Exists(line => line.Order[0] == order && (line.Players.Contains(player) || line.Players is [Everybody]));
        foreach (string name in lines.Where(static line => line.Order[0] == "join").SelectMany(static line => line.Order[1..]))
            guests.Add(new(name, Does(name, "shot") ? pictures : null, Does(name, "link")));
        if (Does(OwnName, "link")) linkSync.Wire = new();
    }

    private void AddOrdersForSeveral()
    {
        script.Add("join", Join);
        script.Add("by", words => By(words[0].Split(','), words[1..]));
        script.Add("same", Same);
        script.Add("restarts", RestartEach);
        Add("kill", words => Kill(words[0]));
        Add("link", words => linkSync.Wire!.Obey(words));
    }

    private Guest GuestCalled(string name) => guests.Find(guest => guest.Name == name) ?? throw new ScriptException($"Nobody called {name} joins.");

    private void Kill(string name)
    {
        if (name == OwnName) Game.Kill();
        else GuestCalled(name).Kill();
    }

    private void Beat()
    {
        if (asGuest is not null)
        {
            linkSync.WaitForLinks(withLobby: true);
            EndGuestsBeat();
            return;
        }
        var present = Present;
        linkSync.WaitForLinks(withLobby: present.Count > 0 || Game.HasRooms);
        present.ForEach(static guest => guest.Await());
        Game.CatchUp();
        if (!areGuestsHeld) present.ForEach(guest => guest.Cue(Game.Address));
    }

    /// <summary>Each comes as a new player does, and is then made a veteran and everybody's friend.</summary>
    private IEnumerable Join(string[] names)
    {
        CloseOwnGame();
        Game.HasGuests = true;
        var comers = Array.ConvertAll(names, GuestCalled);
        foreach (var guest in comers)
        {
            guest.IsThere = true;
            foreach (string order in (string[])["start title", $"name {guest.Name}", "close"]) guest.Order(order);
        }
        yield return UntilDone(comers);
        Game.Servers.Change(realm =>
        {
            foreach (string name in names) Veteran.Make(realm.Players.Named(name)!);
            List<long> all = [Game.PlayerId, .. Present.Select(guest => realm.Players.Named(guest.Name)!.Id)];
            foreach (long id in all) realm.Players[id].Own<FriendBook>().Friends = [.. realm.Players[id].Own<FriendBook>().Friends.Union(all).Except([id])];
        });
    }

    /// <summary>All at the same time; the journey goes on when the last has done it.</summary>
    private IEnumerable By(string[] players, string[] order)
    {
        var others = players is [Everybody] ? Present : [.. players.Except([OwnName]).Select(GuestCalled)];
        bool prepares = order[0] is "give" or "set";
        others.ForEach(guest => guest.Order(prepares ? "close" : string.Join(' ', order)));
        if (players is [Everybody] || players.Contains(OwnName)) yield return script.Do(string.Join(' ', order));
        yield return UntilDone(others);
        if (prepares) others.ForEach(guest => Game.Servers.Change(realm => Alter(realm.Players.Named(guest.Name)!, order[0], order[1..])));
    }

    /// <summary>The own game first, since the guests stand still meanwhile.</summary>
    private IEnumerable RestartEach(string[] players)
    {
        bool all = players.Contains(Everybody);
        if (all || players.Contains(OwnName)) yield return Restart();
        yield return By([.. all ? Present.Select(static guest => guest.Name) : players.Except([OwnName])], ["restart"]);
    }

    private static IEnumerable UntilDone(IEnumerable<Guest> busy)
    {
        while (busy.Any(static guest => guest is { IsThere: true, IsDone: false })) yield return null;
    }

    /// <summary>Waits until every guest reads what the own player reads. Of a record over time, the moments count that both have seen.</summary>
    private IEnumerable Same(string[] what)
    {
        for (float end = Host.Clock.RealTime + AgreeTime; ;)
        {
            var present = Present;
            present.ForEach(guest => guest.Order($"tell {string.Join(' ', what)}"));
            yield return UntilDone(present);
            var own = readings.Take(what);
            if (present.Select(guest => Readings.Difference(own, guest.Reading) is { } found ? $"{guest.Name}: {found}" : null).OfType<string>().ToList()
                is not [_, ..] differences) yield break;
            if (Host.Clock.RealTime > end) throw new ScriptException(string.Join('\n', differences));
        }
    }

    private void CloseOwnGame()
    {
        Present.ForEach(static guest => guest.Await());
        if (Game.IsPlaying) Game.Close();
    }
}
