using System.Collections;
using Host;
using Host.Desktop;
using Qel.Scene;

namespace Journeys;

/// <summary>A player who presses whatever can be pressed.</summary>
public sealed partial class Journey
{
    private const int EscapesInHundred = 6, LongestDeadEnd = 300, PressesToACheck = 1000, PressesToALeap = 40;

    private static readonly string[] phrases = ["Juniper", "a", "12345", "안녕하세요", "<b>bold</b> {0}", "a long line that goes on and on until no field has room for it"];
    private static readonly string[] pauses = ["wait .03", "wait .1", "wait .1", "wait .3"];

    private readonly List<string> wandered = [];

    /// <summary>Neither in a battle, whose end the client counts a little later than the server, nor between two scenes.</summary>
    private static bool IsInLobby => SceneManager.instance is { current: eScene.lobby, transaction: false };

    /// <summary>Where random presses have led.</summary>
    public string Summary { get; private set; } = "";

    /// <param name="memory">A file that counts what was pressed, so that the next run goes elsewhere.</param>
    private IEnumerable Wander(int presses, int seed, string? memory = null)
    {
        var chance = new Random(seed);
        var map = new WanderMap(memory, chance);
        bool isVeteran = orders[0].Text == "start veteran";
        wandered.AddRange(orders.Select(static order => order.Text).TakeWhile(static order => !order.StartsWith("wander", StringComparison.Ordinal)));
        for (int idle = 0, done = 0, toCheck = PressesToACheck; done < presses || !IsInLobby;)
        {
            if (World.Quitting) yield return Take("restart");
            if (done >= toCheck && IsInLobby)
            {
                toCheck += PressesToACheck;
                map.Save();
                yield return Take(LastOrder);
            }
            if (IsInTown && isVeteran && Qel.Logics.User.instance.Level < Veteran.Level)
            {
                // The veteran has deleted his account, and most of the game is closed to the new one.
                yield return Take("start veteran");
                yield return script.Do("restart");
            }
            var controls = UIBlocking.IsBlock ? [] : ScreenElements.Pressable();
            idle = controls.Count == 0 ? idle + 1 : 0;
            if (idle > LongestDeadEnd) throw new ScriptException($"Nothing can be pressed any more.{ScreenElements.Describe()}");
            if (controls.Count > 0)
            {
                done++;
                yield return chance.Next(100) < EscapesInHundred ? Take("key Escape") : Take($"tap {ScreenElements.PathOf(map.Choose(controls))} \"{Any(phrases)}\"");
                if (IsInTown && chance.Next(PressesToALeap) == 0) yield return Take($"clock {chance.Next(1, 30)}h");
                Summary = $"{done} presses; {map}";
            }
            yield return Take(idle > 0 ? "wait .5" : Any(pauses));
        }
        if (World.Quitting) yield return Take("restart");
        map.Save();

        string Any(string[] choices) => choices[chance.Next(choices.Length)];
    }

    /// <summary>Presses what is there at this moment, and writes a field anew. What is gone or flies by is no failure.</summary>
    private static IEnumerable Tap(string path, string text)
    {
        var control = ScreenElements.Find(path).Find(static o => ScreenElements.Reach(o) is not null);
        if (control == null) yield break;
        var before = ScreenElements.Reach(control)!.Value;
        yield return null;
        if (World.Quitting || control == null || ScreenElements.Reach(control) is not { } place || !ScriptOrders.HasComeToRest(before, place)) yield break;
        yield return ScriptOrders.Click(place);
        if (Pointers.Selected == null || Pointers.Selected.GetComponent<InputField>() is not { IsFocused: true } field) yield break;
        field.Value = "";
        Controls.InjectText(text.Trim('"'));
        yield return null;
    }

    private IEnumerable Take(string order)
    {
        wandered.Add(order);
        return order is "restart" or "start veteran" or LastOrder ? script.Do(order) : UntilTheGameEnds(script.Do(order));
    }

    private static IEnumerable UntilTheGameEnds(IEnumerable order)
    {
        for (var step = InputScript.Steps(order); !World.Quitting && !step();) yield return null;
    }
}
