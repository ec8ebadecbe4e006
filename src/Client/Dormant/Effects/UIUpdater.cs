using Host;

namespace Rendering;

/// <summary>Shades the image or text of its element from one colour at the top to another.</summary>
public class UIUpdater : QelScenelet
{
    [Set] public Color beginColor_ = Color.White, endColor_ = Color.White;
    [Set] public bool inverse_;

    public void Initialize()
    {
        var (upper, lower) = inverse_ ? (endColor_, beginColor_) : (beginColor_, endColor_);
        if (GetComponent<Image>() is { } image) (image.Color, image.LowerColor) = (upper, lower);
        else if (GetComponent<Text>() is { } text) (text.Color, text.LowerColor) = (upper, lower);
        else QelDebug.Log($"{GetType().Name} -> Not found component(UIImage or Font), Failed");
    }

    protected override void OnEnabled() => Initialize();
}

public sealed class SimpleUIUpdater : UIUpdater
{
    public SimpleUIUpdater() => inverse_ = true;
}
