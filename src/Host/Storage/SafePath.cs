namespace Host;

/// <summary>File names that came from outside: from a list, an archive, a server.</summary>
public static class SafePath
{
    /// <summary>The file of that name below the folder; nothing when the name would lead out of it.</summary>
    public static string? Below(string folder, string name)
    {
        name = name.Replace('\\', '/');
        bool leaves = name.Length == 0 || name[0] == '/' || name.AsSpan().ContainsAny(':', '\0')
            || Array.Exists(name.Split('/'), static part => part is ".." or ".");
        return leaves ? null : Path.Combine(folder, name);
    }
}
