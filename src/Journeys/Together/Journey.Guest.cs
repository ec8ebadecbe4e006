using System.Collections;
using System.Text.Json;

namespace Journeys;

/// <summary>The side of a guest: he plays what he is told, a beat at a time.</summary>
public sealed partial class Journey
{
    private const string Obey = "obey";

    private readonly GuestSetUp? asGuest;
    private string? cued, obeyed;
    private Dictionary<string, string>? told;

    private Journey(GuestSetUp setUp)
    {
        (asGuest, pictures, orders) = (setUp, setUp.Pictures, [(1, Obey)]);
        SharedFiles.Borrow(setUp.SharedFolder);
        Game = new Installation(faults, setUp.Folder);
        if (setUp.UsesWire) linkSync.Wire = new();
    }

    /// <summary>Before the names of his pictures.</summary>
    private string Signature => asGuest is null ? "" : asGuest.Name + "-";

    internal static int PlayAsGuest(GuestSetUp setUp)
    {
        var journey = new Journey(setUp);
        journey.AwaitCue();
        string? failure = setUp.Pictures is null ? journey.Play(check: false) : journey.PlayInWindow(new() { Title = setUp.Name, Icon = "hero" });
        Say(new(false, failure?.Replace($"line 1, '{Obey}'", $"'{journey.obeyed}'", StringComparison.Ordinal) ?? "His game has ended.", null));
        return 1;
    }

    private static void Say(BeatReport report) => Console.WriteLine(Guest.Mark + JsonSerializer.Serialize(report));

    private void AddGuestOrders()
    {
        script.Add(Obey, _ => ObeyForGood());
        Add("later", words => AuthNetwork.LogonTime += TimeSpans.Read(words[0]));
        script.Add("recall", _ => Recall());
        script.Add("compare", _ => CompareWithLogIn());
        Add("close", _ => Game.Close());
        Add("tell", words => told = readings.Take(words));
    }

    private IEnumerable ObeyForGood()
    {
        while (true)
        {
            if (cued is null) yield return null;
            else
            {
                yield return script.Do(obeyed = cued);
                cued = null;
            }
        }
    }

    private void EndGuestsBeat()
    {
        Say(new(cued is not null, null, told));
        told = null;
        AwaitCue();
    }

    private void AwaitCue()
    {
        if (Console.ReadLine() is not { } line)
        {
            Environment.Exit(0);
            return;
        }
        var beat = JsonSerializer.Deserialize<BeatOrder>(line)!;
        (cued, Game.Remote) = (beat.Order ?? cued, beat.Servers);
    }
}
