using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <remarks>The columns of the skill tables that hold lists as text.</remarks>
public static partial class ConditionUtil
{
    private static readonly char[] Separator = [';', ','];
    private static readonly Dictionary<string, int> SkillTypeIDs = ByLowerName<SkillType>(), DungeonTypeIDs = ByLowerName<DungeonType>();

    /// <summary>By the name in small letters; -1 for any other text.</summary>
    public static int GetSkillTypeID(string name) => SkillTypeIDs.GetValueOrDefault(name, -1);

    public static int GetDungeonTypeID(string name) => DungeonTypeIDs.GetValueOrDefault(name, -1);

    public static List<int> GetImmuneIDs(string text) =>
        [.. text.ToLowerInvariant().Split(Separator).Select(GetSkillTypeID).Where(static id => id > 0)];

    public static List<int> GetIndices(string text) =>
        [.. text.Split(Separator, StringSplitOptions.RemoveEmptyEntries).Select(static part => part.Atoi())];

    /// <summary>Whether a skill works in a kind of battle. "None", like any name that is no kind, stands for all of them.</summary>
    public static bool CheckDungeonType(SkillTable? skill, DungeonType dungeonType)
    {
        if (skill == null) return false;
        List<int> kinds =
        [
            .. skill
                .DungeonType.ToLowerInvariant()
                .Split(Separator)
                .Where(static part => !string.IsNullOrWhiteSpace(part))
                .Select(GetDungeonTypeID),
        ];
        if (kinds.Count == 0) QelDebug.LogError($"SkillTable.DungeonType is empty !!! Index : {skill.Index} ");
        return kinds.Count == 0 || kinds.Contains(-1) || kinds.Contains((int)dungeonType);
    }

    private static Dictionary<string, int> ByLowerName<T>() where T : struct, Enum =>
        Enum.GetNames<T>().ToDictionary(static name => name.ToLowerInvariant(), static name => (int)(object)Enum.Parse<T>(name));
}
