namespace Rendering;

/// <summary>Settings that all of drawing shares.</summary>
public static class SceneAgent
{
    /// <summary>The loading screen is up.</summary>
    public static bool isLoading_;

    public static int filterDefaultDepth_ = 2;
}
