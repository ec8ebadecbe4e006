using Journeys;

namespace Client.Tests.Assets;

/// <summary>The game's real packs and patches.</summary>
internal static class GameFiles
{
    public static string Packs => SharedFiles.Packs;

    /// <summary>A copy for a test that changes them: "packs" and "patch".</summary>
    public static void CopyTo(string folder)
    {
        SharedFiles.Copy(Packs, Path.Combine(folder, "packs"));
        SharedFiles.Copy(SharedFiles.Patches, Path.Combine(folder, "patch"));
    }

    public static void Use() => SharedFiles.Use();
}
