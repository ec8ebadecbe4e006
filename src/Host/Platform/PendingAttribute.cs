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
    // The names are the compiler's own strings, so their identity is enough; some members are called in every frame.
    private static readonly HashSet<(string Member, string File)> noted = new(EqualityComparer<(string Member, string File)>.Create(
        static (a, b) => a == b, static key => RuntimeHelpers.GetHashCode(key.Member)));

    /// <summary>How often something that isn't built has been called.</summary>
    public static int Calls { get; private set; }

    /// <summary>Says once that a member was called that does nothing yet.</summary>
    public static void Note([CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        Calls++;
        lock (noted)
            if (!noted.Add((member, file))) return;
        Log.Information($"{Path.GetFileNameWithoutExtension(file)}.{member} isn't built yet.");
    }
}
