public static partial class QelPlayerPrefs
{
    public static void SetInt(string key, long value) => SetSecurityValue(key, StringDataConvert.TextOf(value)!);

    public static void SetFloat(string key, float value) => SetSecurityValue(key, StringDataConvert.TextOf(value)!);

    public static void SetString(string key, string value) => SetSecurityValue(key, value);

    public static int GetInt(string key, int defaultValue) => StringDataConvert.ParseInt(GetSecurityValue(key), defaultValue);

    public static float GetFloat(string key, float defaultValue) => StringDataConvert.ParseFloat(GetSecurityValue(key), defaultValue);

    /// <summary>An empty text counts as none.</summary>
    public static string GetString(string key, string defaultValue) =>
        GetSecurityValue(key) is { Length: > 0 } text ? text : defaultValue;

    public static void SetIntList(string key, List<int>? list) => SetList(key, list);
    public static void SetIntList(string key, int value1, int value2) => SetList(key, [value1, value2]);
    public static void SetIntList(string key, int value1, int value2, int value3) => SetList(key, [value1, value2, value3]);

    /// <summary>Fills the list with what is stored; one for which nothing is stored comes back as it was.</summary>
    public static List<int>? GetIntList(string key, List<int>? list, bool removeInvalidValue, int defaultValue) =>
        GetSecurityValue(key) is { Length: > 0 } text ? StringDataConvert.ParseIntList(text, list, removeInvalidValue, defaultValue) : list;

    private static void SetList<T>(string key, IReadOnlyList<T>? list) => SetSecurityValue(key, StringDataConvert.MakeString(list));
}
