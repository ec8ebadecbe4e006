using System.Collections;
using Host;
using Host.Desktop;

namespace Journeys;

/// <summary>A player who presses whatever can be pressed.</summary>
public sealed partial class Journey
{
    private const int EscapesInHundred = 6, LongestDeadEnd = 300;

    private static readonly string[] phrases = ["Juniper", "a", "12345", "안녕하세요", "<b>bold</b> {0}", "a long line that goes on and on until no field has room for it"];
    private static readonly string[] pauses = ["wait .1", "wait .1", "wait .2", "wait .4"];

    private readonly List<string> wandered = [];

    /// <summary>Where random presses have led.</summary>
    public string Summary { get; private set; } = "";

    private IEnumerable Wander(int presses, int seed)
    {
        var chance = new Random(seed);
        Dictionary<string, int> pressed = [];
        wandered.AddRange(orders.Select(static order => order.Text).TakeWhile(static order => !order.StartsWith("wander", StringComparison.Ordinal)));
        for (int idle = 0; presses > 0;)
        {
            if (World.Quitting) yield return Take("restart");
            if (IsInTown && Qel.Logics.User.instance.Level < Veteran.Level)
            {
                // He has deleted his account, and most doors are shut to the new one.
                yield return Take("start veteran");
                yield return script.Do("restart");
            }
            var controls = UIBlocking.IsBlock ? [] : Sight.Pressable();
            idle = controls.Count == 0 ? idle + 1 : 0;
            if (idle > LongestDeadEnd) throw new ScriptException($"Nothing can be pressed any more.{Sight.Describe()}");
            if (controls.Count > 0)
            {
                presses--;
                yield return chance.Next(100) < EscapesInHundred ? Take("key Escape") : Press(Choose(controls));
                if (Pointers.Selected != null && Pointers.Selected.GetComponent<InputField>() is { IsFocused: true }) yield return Take($"type \"{Any(phrases)}\"");
            }
            yield return Take(idle > 0 ? "wait .5" : Any(pauses));
        }
        if (World.Quitting) yield return Take("restart");
        var windows = pressed.GroupBy(static kind => kind.Key.Split('/')[0], static (window, kinds) => $"{window} {kinds.Sum(static kind => kind.Value)}");
        Summary = $"{pressed.Count} kinds of controls were pressed, in: {string.Join(", ", windows)}";

        string Any(string[] choices) => choices[chance.Next(choices.Length)];

        // What was pressed least comes first, and fifty cards count as one kind.
        SceneObject Choose(List<SceneObject> controls)
        {
            var kind = controls.GroupBy(Sight.KindOf).MinBy(same => (pressed.GetValueOrDefault(same.Key) + 1) * chance.NextDouble())!;
            pressed[kind.Key] = pressed.GetValueOrDefault(kind.Key) + 1;
            return kind.ElementAt(chance.Next(kind.Count()));
        }
    }

    // Like the order, it looks twice; but what is gone by then is no failure.
    private IEnumerable Press(SceneObject control)
    {
        var before = Sight.Reach(control)!.Value;
        yield return null;
        if (World.Quitting || control == null || Sight.Reach(control) is not { } place || !ScriptOrders.HasComeToRest(before, place))
        {
            wandered.Add("wait .03");
            yield break;
        }
        wandered.Add($"press {Sight.PathOf(control)}");
        yield return UntilTheGameEnds(ScriptOrders.Click(place));
    }

    private IEnumerable Take(string order)
    {
        wandered.Add(order);
        return order is "restart" or "start veteran" ? script.Do(order) : UntilTheGameEnds(script.Do(order));
    }

    private static IEnumerable UntilTheGameEnds(IEnumerable order)
    {
        for (var step = InputScript.Steps(order); !World.Quitting && !step();) yield return null;
    }
}
