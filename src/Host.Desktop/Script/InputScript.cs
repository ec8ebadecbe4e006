using System.Globalization;

namespace Host.Desktop;

/// <summary>One order of a script: polled once a frame until it says that it is done.</summary>
public delegate bool ScriptStep();

/// <summary>
/// Plays inputs from a file in place of a person, one order a line:
/// <code>
/// wait 1.5              seconds of game time
/// click 640 360         pixels from the upper left corner, as in a screenshot
/// click buttonOk_       the middle of the element of that name
/// press buttonOk_ 5     the same as soon as a player could; it's an error when that isn't so after 5 seconds
/// drag 640 360 640 200  press, move, let go
/// move 100 100          only the pointer
/// scroll -3             lines of the wheel
/// key Escape            press and let go
/// type some text
/// resize 1600 900
/// until mailbox 5       waits for an object of that name; it's an error when it isn't there after 5 seconds
/// gone mailbox          waits until there is none
/// samples 1             edges without smoothing; 4 is usual
/// live                  from now on time passes as it does for a player, not by frames
/// reached the title     logs how long after the start of the process that was, and the memory in use
/// measure 60 town       logs what so many frames cost
/// shot town.png         saves the picture of this frame
/// quit
/// </code>
/// "#" begins a remark. Other rooms of the program add orders of their own with <see cref="Define"/>.
/// While a script plays, every frame lasts a sixtieth of a second, so a run can be repeated.
/// </summary>
public sealed class InputScript
{
    private static readonly Dictionary<string, Func<string[], ScriptStep>> orders = new(StringComparer.OrdinalIgnoreCase);

    private readonly Queue<(int Line, string Text)> lines = new();
    private ScriptStep? current;
    private string playing = "";

    static InputScript() => ScriptOrders.AddAll();

    private InputScript(IEnumerable<string> text)
    {
        int line = 0;
        foreach (string full in text)
        {
            line++;
            int remark = full.IndexOf('#');
            string order = (remark < 0 ? full : full[..remark]).Trim();
            if (order.Length > 0) lines.Enqueue((line, order));
        }
    }

    /// <summary>An order went wrong; the rest of the script was left out.</summary>
    public bool Failed { get; private set; }

    /// <summary>Adds an order: its words behind the name go in, what to do in each frame comes out.</summary>
    public static void Define(string name, Func<string[], ScriptStep> order) => orders[name] = order;

    public static InputScript Read(string file) => new(File.ReadLines(file));

    public static InputScript Of(params string[] text) => new(text);

    /// <summary>A number of an order, whatever the system's language.</summary>
    public static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    /// <summary>Before each frame.</summary>
    internal void Step()
    {
        try
        {
            while (!World.Quitting)
            {
                if (current is null)
                {
                    if (!lines.TryDequeue(out var next)) return;
                    string[] words = next.Text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
                    playing = $"line {next.Line}, '{next.Text}'";
                    if (!orders.TryGetValue(words[0], out var order)) throw new FormatException("There is no such order.");
                    current = order(words[1..]);
                }
                if (!current()) return;
                current = null;
            }
        }
        catch (Exception e)
        {
            Log.Error($"The script stops at {playing}: {e.Message}");
            Failed = true;
            World.Quit();
        }
    }
}
