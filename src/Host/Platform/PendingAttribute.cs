using System.Runtime.CompilerServices;

namespace Host;

/// <summary>Marks what exists in its final place but isn't built yet.</summary>
[AttributeUsage(AttributeTargets.All, Inherited = false)]
public sealed class PendingAttribute(string missing) : Attribute
{
    public string Missing => missing;
}

public static class Pending
{
    private static readonly HashSet<string> noted = [];

    /// <summary>Says once that a member was called that does nothing yet.</summary>
    public static void Note([CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        string key = Path.GetFileNameWithoutExtension(file) + "." + member;
        lock (noted)
            if (!noted.Add(key)) return;
        Log.Information($"{key} isn't built yet.");
    }
}
