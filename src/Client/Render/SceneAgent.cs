namespace Rendering;

/// <summary>Settings that all of drawing shares.</summary>
public static partial class SceneAgent
{
    /// <summary>The loading screen is up.</summary>
    public static bool isLoading_;

    public const int directionCameraDepth_ = 0;
}
