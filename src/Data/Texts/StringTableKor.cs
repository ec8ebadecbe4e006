[Table]
public partial class StringLevel_KOR : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringLevel_KOR has no String")] public partial string Text_kor { get; set; }

    string IStringRow.Text => Text_kor;
}

[Table]
public partial class StringMission_KOR : IStringRow
{
    public partial int Index { get; set; }
    /// <summary>
    /// The default differs from kind to kind, so a logged text shows whether Mission or another
    /// table was asked.
    /// </summary>
    [Default("StringMission_KOR has no String")] public partial string Text_kor { get; set; }

    string IStringRow.Text => Text_kor;
}

[Table]
public partial class StringSystem_KOR : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringSystem_KOR has no String")] public partial string Text_kor { get; set; }

    /// <summary>
    /// Renaming the column needs a change here and nowhere in LanguageTexts, which sees the text
    /// through TextKind.
    /// </summary>
    string IStringRow.Text => Text_kor;
}

[Table]
public partial class StringLogin_KOR : IStringRow
{
    public partial int Index { get; set; }
    [Default("StringLogin_KOR has no String")] public partial string Text_kor { get; set; }

    string IStringRow.Text => Text_kor;
}

/// <summary>
/// Each line pairs a table with the default row of the same class. With the default of another
/// class, the comparison in LanguageTexts would no longer recognize a missing text and would return
/// it as a real one.
/// </summary>
public sealed class StringTableKor() : LanguageTexts(
    TextKind.Of(StringLevel_KOR.table_, StringLevel_KOR.defaultValue_),
    TextKind.Of(StringMission_KOR.table_, StringMission_KOR.defaultValue_),
    TextKind.Of(StringSystem_KOR.table_, StringSystem_KOR.defaultValue_),
    TextKind.Of(StringLogin_KOR.table_, StringLogin_KOR.defaultValue_));
