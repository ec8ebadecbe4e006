/// <summary>Every text that the player sees, by kind and number, in the active language.</summary>
public static class StringTable
{
    internal const string defaultFormat = "Index:{0}|{1}";
    const string notInitialized = "StringTable is not Initialized";

    static IStringTable? table;

    /// <summary>Makes the language active, with its built-in Login texts. A language without texts of its own gets the English ones.</summary>
    public static void Init(eLocalize e)
    {
        table = TextLanguage.Of(e).Texts();
        table.ReadLoginTable();
    }

    /// <summary>Replaces all texts of the active language by the patched ones.</summary>
    public static void LoadStringTable() => table?.Load();

    public static void UnloadAll()
    {
        table?.UnLoad();
        table = null;
    }

    public static string GetData(eZorStringType type, int index) => table?.GetData(type, index) ?? notInitialized;

    public static string GetData(eZorStringType type, int index, out bool isExist)
    {
        isExist = false;
        return table?.GetData(type, index, out isExist) ?? notInitialized;
    }
}
