using System.Globalization;
using Host;
using Host.Desktop;

namespace Journeys;

/// <summary>Leads whoever presses at random to what was pressed least, also where that lies behind other windows.</summary>
internal sealed class WanderMap
{
    private readonly string? file;
    private readonly Random chance;
    private readonly Dictionary<string, int> pressed = [], behind = [], now = [];
    private string? last;

    public WanderMap(string? file, Random chance)
    {
        (this.file, this.chance) = (file, chance);
        if (!File.Exists(file)) return;
        foreach (string[] line in File.ReadLines(file).Select(static line => line.Split(' ')))
            (pressed[line[0]], behind[line[0]]) = (int.Parse(line[1], CultureInfo.InvariantCulture), int.Parse(line[2], CultureInfo.InvariantCulture));
    }

    /// <summary>Fifty cards of a list count as one kind.</summary>
    public SceneObject Choose(List<SceneObject> controls)
    {
        var kinds = controls.GroupBy(ScreenElements.KindOf).ToList();
        if (last is not null) behind[last] = 2 * kinds.Min(same => WornOut(same.Key)) + 1;
        var kind = kinds.MinBy(same => (WornOut(same.Key) + 1) * chance.NextDouble())!;
        last = kind.Key;
        pressed[last] = pressed.GetValueOrDefault(last) + 1;
        now[last] = now.GetValueOrDefault(last) + 1;
        return kind.ElementAt(chance.Next(kind.Count()));
    }

    public void Save()
    {
        if (file is not null) File.WriteAllLines(file, pressed.Select(kind => $"{kind.Key} {kind.Value} {behind.GetValueOrDefault(kind.Key, kind.Value)}"));
    }

    public override string ToString()
    {
        var windows = now.GroupBy(static kind => kind.Key.Split('/')[0], static (window, kinds) => $"{window} {kinds.Sum(static kind => kind.Value)}");
        return $"{now.Count} kinds of controls were pressed, in: {string.Join(", ", windows)}";
    }

    private int WornOut(string kind) => Math.Min(pressed.GetValueOrDefault(kind), behind.GetValueOrDefault(kind, int.MaxValue));
}
