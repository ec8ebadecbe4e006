/// <summary>
/// Answers questions about unit rows: a mythology awake hero needs both SubType.Awake and tier 7,
/// and names come from StringTable.
/// </summary>
public static class TableExtended
{
    public const int LegendaryTier = 5, MythologyTier = 7;

    public static bool IsMythlogyAwakeHero(UnitTable t) => t.eSubType == SubType.Awake && t.Tier == MythologyTier;
    public static string GetName(UnitTable t) => StringTable.GetData(eZorStringType.Level, t.Name);
    public static string GetTitle(UnitSkinTable t) => StringTable.GetData(eZorStringType.Level, t.Title);
}
