/*
 * Holds a compile-time constant, which code using it takes in when compiled.
 */
namespace Rendering;

public static partial class SceneAgent
{
    public const int filterDefaultDepth_ = 2;
}
