using Host;

namespace Rendering;

/// <summary>Shows one of several pictures on the body of its object. A body's picture belongs to its model, so each names the model that
/// has it.</summary>
public class TextureChangeEffect : QelScenelet
{
    [Set] private Texture[] texture_ = [];

    /// <summary>Nothing happens for a number without a picture.</summary>
    public void Change(int index)
    {
        if (texture_.ElementAtOrDefault(index) is { } picture && GetComponent<ModelRenderer>() is { } body) body.Model = picture.Name;
    }
}
