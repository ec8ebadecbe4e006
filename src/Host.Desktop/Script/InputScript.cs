using System.Collections;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Host.Desktop;

/// <summary>One order of a script: polled once a frame until it says that it is done.</summary>
public delegate bool ScriptStep();

/// <summary>
/// Plays inputs in place of a person, one order a line, with or without a window. The orders stand in <c>docs/journeys.md</c>;
/// other rooms of the program add their own with <see cref="Define"/> or <see cref="Add"/>. Every frame lasts the same time,
/// so a run can be repeated.
/// </summary>
public sealed partial class InputScript
{
    private const float IdleFrameTime = 0.001f;

    private static readonly Dictionary<string, Func<string[], ScriptStep>> commonOrders = new(StringComparer.OrdinalIgnoreCase);
    private static bool idles;

    private readonly Dictionary<string, Func<string[], ScriptStep>> ownOrders = new(StringComparer.OrdinalIgnoreCase);
    private readonly Queue<(int Line, string Text)> lines;
    private ScriptStep? current;
    private string playing = "its start";

    static InputScript() => ScriptOrders.AddAll();

    public InputScript(IEnumerable<(int Line, string Text)> orders) => lines = new(orders);

    public float FrameTime { get; init; } = 1 / 60f;

    /// <summary>Called before each frame. What it throws ends the script; while it says false, orders and game time wait for another thread.</summary>
    public Func<bool> Watch { get; set; } = static () => true;

    /// <summary>Where the last frame is saved when an order goes wrong.</summary>
    public string? FailurePicture { get; init; }

    /// <summary>Which order went wrong and why; the rest of the script was left out.</summary>
    public string? Failure { get; private set; }

    public bool IsOver => Failure is not null || current is null && lines.Count == 0;

    /// <summary>Adds an order to all scripts: its words behind the name go in, what to do in each frame comes out.</summary>
    public static void Define(string name, Func<string[], ScriptStep> order) => commonOrders[name] = order;

    /// <summary>Adds an order to this script alone, written as <see cref="Steps"/>.</summary>
    public void Add(string name, Func<string[], IEnumerable> order) => ownOrders[name] = words => Steps(order(words));

    public static InputScript Read(string file) => Of(File.ReadAllLines(file));

    public static InputScript Of(params string[] text) => new(Numbered(text));

    /// <summary>The lines that hold an order.</summary>
    public static IEnumerable<(int Line, string Text)> Numbered(IEnumerable<string> text) =>
        text.Select(static (line, index) => (index + 1, string.Join(' ', Words(line)))).Where(static line => line.Item2.Length > 0);

    /// <summary>Spaces in quotation marks part nothing, and "#" begins a remark.</summary>
    public static string[] Words(string line) => [.. Word().Matches(line).Select(static word => word.Value).TakeWhile(static word => word[0] != '#')];

    /// <summary>A number of an order, whatever the system's language.</summary>
    public static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    /// <summary>The coming frame only waits for another thread: hardly any game time passes, so no time limit of the game runs out.</summary>
    public static void Idle() => idles = true;

    /// <summary>The steps of an order, for those that are made of others.</summary>
    public IEnumerable Do(string order)
    {
        for (var step = Begin(order); !step();) yield return null;
    }

    /// <summary>Before each frame; gives the seconds that it is to last.</summary>
    public float Step()
    {
        try
        {
            if (Failure is null) Play();
        }
        catch (Exception e)
        {
            Failure = $"The script stops at {playing}: {(e is ScriptException ? e.Message : e)}";
            if (FailurePicture is not null) Screenshot.Ask(FailurePicture);
            World.Quit();
        }
        if (!idles) return FrameTime;
        idles = false;
        Thread.Sleep(1);
        return IdleFrameTime;
    }

    /// <summary>Each step is one frame, and a step that yields further steps waits for them.</summary>
    public static ScriptStep Steps(IEnumerable order)
    {
        var running = new Stack<IEnumerator>([order.GetEnumerator()]);
        return () =>
        {
            while (running.TryPeek(out var steps))
            {
                if (!steps.MoveNext()) running.Pop();
                else if (steps.Current is IEnumerable inner) running.Push(inner.GetEnumerator());
                else return false;
            }
            return true;
        };
    }

    private void Play()
    {
        if (!World.Quitting && !Watch())
        {
            Idle();
            return;
        }
        while (current is not null || lines.Count > 0)
        {
            if (current is null)
            {
                var (line, text) = lines.Dequeue();
                playing = $"line {line}, '{text}'";
                current = Begin(text);
            }
            if (!current()) return;
            current = null;
        }
    }

    private ScriptStep Begin(string order)
    {
        string[] words = Words(order);
        var begin = ownOrders.GetValueOrDefault(words[0]) ?? commonOrders.GetValueOrDefault(words[0]) ?? throw new ScriptException("There is no such order.");
        return begin(words[1..]);
    }

    [GeneratedRegex("""(?:"[^"]*"|[^\s"])+""")]
    private static partial Regex Word();
}

/// <summary>What a script expects isn't so.</summary>
public sealed class ScriptException(string message) : Exception(message);
