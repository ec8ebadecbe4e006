/// <summary>The four kinds of text of one language.</summary>
public abstract class LanguageTexts(TextKind level, TextKind mission, TextKind system, TextKind login) : IStringTable
{
    /// <summary>
    /// Load and UnLoad both walk this list, so a kind left out here would still answer in GetData
    /// but its table would be neither loaded nor unloaded by them.
    /// </summary>
    readonly TextKind[] loadOrder = [login, level, mission, system];

    public void ReadLoginTable() => login.Table.ReadData();

    public void Load()
    {
        foreach (var kind in loadOrder) kind.Table.LoadOrEmpty();
    }

    public void UnLoad()
    {
        foreach (var kind in loadOrder) kind.Table.UnLoad();
    }

    public string GetData(eZorStringType type, int index)
    {
        string text = GetData(type, index, out bool isExist);
        // A missing text of a known kind is logged and becomes empty; an unknown kind gives
        // "string none" without a log entry.
        if (isExist || Kind(type) == null) return text;
        DataHost.LogError(text);
        return "";
    }

    public string GetData(eZorStringType type, int index, out bool isExist)
    {
        isExist = false;
        if (Kind(type) is not { } kind) return "string none";
        string text = kind.Text(index);
        // Being missing is told by comparing words, not rows: English Level text 7, when it equals
        // the missing text, becomes "Index:7|StringLevel_ENG has no String".
        isExist = text != kind.Missing;
        return isExist ? text : string.Format(StringTable.defaultFormat, index, text);
    }

    TextKind? Kind(eZorStringType type) => type switch
    {
        eZorStringType.Level => level,
        eZorStringType.Mission => mission,
        eZorStringType.System => system,
        eZorStringType.Login => login,
        _ => null
    };
}
