using Host;

namespace Rendering;

public partial class OcclusionObjectAgent
{
    /// <summary>For a scene that wants a free view, until all is cleared.</summary>
    public static void HideAll()
    {
        foreach (var thing in fadeAlphas_) thing.GetComponent<Renderer>()!.Enabled = false;
    }
}
