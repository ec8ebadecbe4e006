[Table]
public partial class StringLevel_CHI : IStringRow
{
    public partial int Index { get; set; }
    /// <summary>
    /// LanguageTexts takes a text equal to the kind's missing text for absent, so a real row must
    /// not hold these words.
    /// </summary>
    [Default("StringLevel_CHI has no String")] public partial string Text_chi { get; set; }

    /// <summary>
    /// TextKind reads rows through this interface, which keeps the column name of the language out
    /// of the shared code.
    /// </summary>
    string IStringRow.Text => Text_chi;
}

[Table]
public partial class StringMission_CHI : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringMission_CHI has no String")] public partial string Text_chi { get; set; }

    string IStringRow.Text => Text_chi;
}

[Table]
public partial class StringSystem_CHI : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringSystem_CHI has no String")] public partial string Text_chi { get; set; }

    string IStringRow.Text => Text_chi;
}

[Table]
public partial class StringLogin_CHI : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringLogin_CHI has no String")] public partial string Text_chi { get; set; }

    string IStringRow.Text => Text_chi;
}

/// <summary>
/// The base class takes level, mission, system and login in this order. All four have the same
/// type, so a swap would compile and show texts of the wrong kind.
/// </summary>
public sealed class StringTableChi() : LanguageTexts(
    TextKind.Of(StringLevel_CHI.table_, StringLevel_CHI.defaultValue_),
    TextKind.Of(StringMission_CHI.table_, StringMission_CHI.defaultValue_),
    TextKind.Of(StringSystem_CHI.table_, StringSystem_CHI.defaultValue_),
    TextKind.Of(StringLogin_CHI.table_, StringLogin_CHI.defaultValue_));
