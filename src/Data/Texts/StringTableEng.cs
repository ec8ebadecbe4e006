[Table]
public partial class StringLevel_ENG : IStringRow
{
    public partial int Index { get; set; }
    /// <summary>
    /// These words reach the player's side only through the overload of GetData with isExist; the
    /// plain one logs them and returns an empty text.
    /// </summary>
    [Default("StringLevel_ENG has no String")] public partial string Text_eng { get; set; }

    string IStringRow.Text => Text_eng;
}

[Table]
public partial class StringMission_ENG : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringMission_ENG has no String")] public partial string Text_eng { get; set; }

    /// <summary>
    /// The explicit form keeps Text off the class itself: it is reached through IStringRow, as
    /// TextKind.Of does.
    /// </summary>
    string IStringRow.Text => Text_eng;
}

[Table]
public partial class StringSystem_ENG : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringSystem_ENG has no String")] public partial string Text_eng { get; set; }

    string IStringRow.Text => Text_eng;
}

[Table]
public partial class StringLogin_ENG : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringLogin_ENG has no String")] public partial string Text_eng { get; set; }

    string IStringRow.Text => Text_eng;
}

/// <summary>
/// TextLanguage.Of falls back to this class for a language without an entry, such as fre or ger.
/// Each table stands beside the default row of its own class, whose text marks a missing entry.
/// </summary>
public sealed class StringTableEng() : LanguageTexts(
    TextKind.Of(StringLevel_ENG.table_, StringLevel_ENG.defaultValue_),
    TextKind.Of(StringMission_ENG.table_, StringMission_ENG.defaultValue_),
    TextKind.Of(StringSystem_ENG.table_, StringSystem_ENG.defaultValue_),
    TextKind.Of(StringLogin_ENG.table_, StringLogin_ENG.defaultValue_));
