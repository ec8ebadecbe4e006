namespace Rendering;

/// <summary>Settings that all of drawing shares.</summary>
public static class SceneAgent
{
    /// <summary>The loading screen is up.</summary>
    public static bool isLoading_;

    public const int filterDefaultDepth_ = 2, directionCameraDepth_ = 0;
}
