using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Host;

/// <summary>The host's plain store of texts by name, in one file that is always whole.</summary>
public static class Preferences
{
    private static Dictionary<string, string>? entries;
    private static bool changed, isUnreadable;

    private static string File_ => Path.Combine(Folders.Persistent, "preferences.json");

    private static Dictionary<string, string> Entries => entries ??= Read();

    public static bool Has(string key) => Entries.ContainsKey(key);

    public static string GetText(string key, string otherwise = "") => Entries.GetValueOrDefault(key, otherwise);

    public static int GetInt(string key, int otherwise = 0) =>
        Entries.TryGetValue(key, out var t) && int.TryParse(t, NumberStyles.Integer, CultureInfo.InvariantCulture, out int v) ? v : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        Entries.TryGetValue(key, out var t) && float.TryParse(t, NumberStyles.Float, CultureInfo.InvariantCulture, out float v) ? v : otherwise;

    public static void SetText(string key, string value)
    {
        if (Entries.TryGetValue(key, out var old) && old == value) return;
        Entries[key] = value;
        changed = true;
    }

    public static void SetInt(string key, int value) => SetText(key, value.ToString(CultureInfo.InvariantCulture));

    public static void SetFloat(string key, float value) => SetText(key, value.ToString("R", CultureInfo.InvariantCulture));

    public static void Delete(string key) => changed |= Entries.Remove(key);

    public static void DeleteAll()
    {
        changed |= Entries.Count > 0;
        Entries.Clear();
    }

    /// <summary>Writes what has changed. A failure is thrown, with the old file still whole.</summary>
    public static void Save()
    {
        if (!changed || isUnreadable) return;
        SafeFile.Write(File_, JsonSerializer.Serialize(Entries), onlyForUser: true);
        changed = false;
    }

    private static Dictionary<string, string> Read()
    {
        if (!File.Exists(File_)) return [];
        try
        {
            var stored = JsonSerializer.Deserialize<Dictionary<string, string?>>(File.ReadAllText(File_, Encoding.UTF8)) ?? [];
            return stored.Where(static entry => entry.Value is not null).ToDictionary(static entry => entry.Key, static entry => entry.Value!);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Another program may have it open. It may be readable again next time, so it stays.
            isUnreadable = true;
            Log.Error($"The preferences can't be read. What this run changes will not be found again: {e.Message}");
            return [];
        }
        catch (JsonException e)
        {
            Log.Error($"The preferences can't be read and are kept aside: {e.Message}");
            SafeFile.KeepAside(File_);
            return [];
        }
    }

    internal static void Reset() { entries = null; changed = isUnreadable = false; }
}
