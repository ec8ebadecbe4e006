using System.Globalization;
using System.Text.RegularExpressions;
using Qel.Shared;

namespace BattleSystem.Component;

/// <summary>Chooses, by the name of a level, one of the few in content/levels. Which monsters its marks stand for says the dungeon's
/// row.</summary>
public static partial class LevelPatterns
{
    public const string Folder = "map/eventdata/";

    private const int StagesOfEpisode = 5;

    private static readonly string[] stages = ["threerounds", "twowaves", "ambush"];

    /// <summary>The level as the text of an object; none for a name that no dungeon could have.</summary>
    public static string? TextOf(string name)
    {
        if (Name().Match(name) is not { Success: true } parts) return null;
        int number = int.Parse(parts.Groups["number"].ValueSpan, CultureInfo.InvariantCulture);
        string pattern = parts.Groups["kind"].Value switch
        {
            "pvp" or "competition" or "guildwar" => "twoparties",
            "grandarena" => "grandarena",
            "deathmatch" => "deathmatch",
            "raid" or "guildraid" or "worldraid" => "raid",
            "hero" or "raid_solo" => "oneboss",
            "maze" => MazePattern(parts.Groups["digits"].Value),
            "occupy" or "intro" => "oneround",
            "subjugation" => "bossstage",
            "" when number % DungeonRules.StagesInChapter == 0 => "bossstage",
            "breakintime" when number == StagesOfEpisode => "bossstage",
            _ => stages[(number + stages.Length - 1) % stages.Length],
        };
        return Read(pattern).Replace("+ LevelEventData", "+ LevelEventData gameTriggerName=" + string.Join('|', ScriptsOf(name, pattern)))
            + Read("ground");
    }

    private static IEnumerable<string> ScriptsOf(string name, string pattern)
    {
        if (name.StartsWith("intro_", StringComparison.Ordinal)) yield return "firstbattle";
        if (name.EndsWith("_scenario", StringComparison.Ordinal))
        {
            yield return "story";
            yield return "moments";
        }
        if (pattern is "bossstage" or "oneboss") yield return "bossentrance";
    }

    // Its levels are named after their dungeons, each of which belongs to one spot.
    private static string MazePattern(string dungeon) =>
        MazeSpotTable
            .table_.Values.FirstOrDefault(spot => spot.DungeonIndex.ToString(CultureInfo.InvariantCulture) == dungeon)
            ?.eSpotType switch
        {
            SpotType.Player => "twoparties",
            SpotType.Boss => "oneboss",
            _ => "oneround",
        };

    private static string Read(string pattern)
    {
        using var text = new StreamReader(typeof(LevelPatterns).Assembly.GetManifestResourceStream("levels/" + pattern)!);
        return text.ReadToEnd();
    }

    // The kind of dungeon, a mark for its grade, and digits of which the last two count.
    [GeneratedRegex(@"^(?:(?<kind>[a-z0-9_]+)_)?[a-z]*(?<digits>\d*?(?<number>\d{1,2}))(?:_scenario)?$")]
    private static partial Regex Name();
}
