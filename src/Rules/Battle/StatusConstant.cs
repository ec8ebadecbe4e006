namespace Qel.Shared;

/// <summary>The rows of the table of status constants.</summary>
internal enum StatusConstant
{
    GrowthPerLevel = 1, GrowthPerEvolve, GrowthPerRank, MonsterBase, MonsterPerLevel, DefenceBase, DefencePerLevel, DefencePerEvolve
}

internal static class StatusConstants
{
    public static float Value(this StatusConstant constant) => StatusTable.table_.FindData((int)constant)?.Value ?? 0;
}
