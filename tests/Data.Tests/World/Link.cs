using System.Text.RegularExpressions;

namespace Data.Tests.World;

/// <summary>A line of links.txt.</summary>
public sealed partial record Link(string Table, string[] Columns, string Target, string? Where, (int Low, int High)[] Values)
{
    public static IEnumerable<Link> All() =>
        WorldFiles.Text("links.txt").Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(line => line[0] != '#').Select(Parse);

    static Link Parse(string line)
    {
        var parts = Line().Match(line);
        if (!parts.Success) throw new FormatException("links.txt: " + line);
        return new(parts.Groups["table"].Value, parts.Groups["columns"].Value.Split(' '), parts.Groups["target"].Value,
            parts.Groups["where"] is { Success: true } where ? where.Value : null,
            [.. parts.Groups["value"].Captures.Select(value => value.Value.Split('-')).Select(ends => (int.Parse(ends[0]), int.Parse(ends[^1])))]);
    }

    /// <summary>Every number that leads nowhere, with its table, row and column.</summary>
    public IEnumerable<string> Faults(WorldFiles world)
    {
        string[] targets = Target is "Level" or "Mission" or "System" ? [.. TextLanguage.Written.Select(language => $"String{Target}_{language.Suffix}")] : [Target];
        var columns = world.Columns(Table).Where(column => Columns.Any(name => Regex.IsMatch(column, $"^{name.Replace("#", @"\d+")}$"))).ToArray();
        if (columns.Length < Columns.Length) yield return $"{Table} has only {string.Join(' ', columns)} of {string.Join(' ', Columns)}";

        foreach (object row in world.Rows(Table).Where(Includes))
        foreach (string column in columns)
        foreach (string target in targets)
            if (WorldFiles.Number(row, column) is > 0 and var number && !world.Keys(target).Contains(number))
                yield return $"{Table}.csv, row {WorldFiles.Number(row, world.Columns(Table)[0])}, column {column}: {number} is not in {target}";
    }

    bool Includes(object row) => Where == null || Values.Any(v => WorldFiles.Number(row, Where) is var number && number >= v.Low && number <= v.High);

    [GeneratedRegex(@"^(?<table>\w+)( \[(?<where>\w+)( (?<value>[\d-]+))+\])?: (?<columns>.+) > (?<target>[\w.]+)$")]
    private static partial Regex Line();
}
