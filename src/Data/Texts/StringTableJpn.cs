[Table]
public partial class StringLevel_JPN : IStringRow
{
    public partial int Index { get; set; }
    /// <summary>
    /// The class name in the default tells which table lacks the entry: Level text 3 is then
    /// reported as "Index:3|StringLevel_JPN has no String".
    /// </summary>
    [Default("StringLevel_JPN has no String")] public partial string Text_jpn { get; set; }

    string IStringRow.Text => Text_jpn;
}

[Table]
public partial class StringMission_JPN : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringMission_JPN has no String")] public partial string Text_jpn { get; set; }

    string IStringRow.Text => Text_jpn;
}

[Table]
public partial class StringSystem_JPN : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringSystem_JPN has no String")] public partial string Text_jpn { get; set; }

    /// <summary>
    /// A row class needs this member to be accepted by TextKind.Of, whose constraint asks for
    /// IStringRow.
    /// </summary>
    string IStringRow.Text => Text_jpn;
}

[Table]
public partial class StringLogin_JPN : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringLogin_JPN has no String")] public partial string Text_jpn { get; set; }

    string IStringRow.Text => Text_jpn;
}

/// <summary>
/// The tables are static members of the row classes, so a second instance would work on the same
/// four tables, and unloading through one would unload them for the other.
/// </summary>
public sealed class StringTableJpn() : LanguageTexts(
    TextKind.Of(StringLevel_JPN.table_, StringLevel_JPN.defaultValue_),
    TextKind.Of(StringMission_JPN.table_, StringMission_JPN.defaultValue_),
    TextKind.Of(StringSystem_JPN.table_, StringSystem_JPN.defaultValue_),
    TextKind.Of(StringLogin_JPN.table_, StringLogin_JPN.defaultValue_));
