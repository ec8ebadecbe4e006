namespace Qel.Tables;

/// <summary>
/// The files of the patch server: below the folder "Data" the design tables, below "String" the texts. Each has a list
/// of revisions, and a list of archives for each step from one revision to the newest.
/// </summary>
public sealed class PatchFiles(string folder)
{
    public const string Tables = "Data", Texts = "String";

    public string Folder => folder;

    /// <summary>One number in each line and nothing after the last, which is the newest.</summary>
    public static string Revisions(string group) => group + "/revisions.txt";

    /// <summary>The names of the archives that lead from one revision to another.</summary>
    public static string Steps(string group, int from, int to) => $"{group}/patch/p{from}.{to}.txt";

    public static string Archive(string group, string name) => $"{group}/patch/{name}";

    public string PathOf(string file) => Path.Combine(folder, file);

    /// <summary>The file that a client asks for by the rest of its address; nothing when there is none.</summary>
    public string? Find(string request)
    {
        string[] parts = request.Trim('/').Split('/');
        if (parts[0] is not (Tables or Texts) || Array.Exists(parts, static part => part is "" or "." or ".." || part.AsSpan().ContainsAny('\\', ':', '\0'))) return null;
        string path = Path.Combine([folder, .. parts]);
        return File.Exists(path) ? path : null;
    }
}
