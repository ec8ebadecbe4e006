namespace Art.Painting;

/// <summary>A picture whose corners keep their size while its middle stretches.</summary>
/// <param name="Left">Pixels from the left that don't stretch; the others likewise.</param>
/// <param name="Margin">Pixels of shadow around the body on every side: the picture is drawn that much larger than the panel.</param>
public sealed record NineSlice(ImageData Image, int Left, int Top, int Right, int Bottom, int Margin)
{
    internal NineSlice(ImageData image, int inset, int margin) : this(image, inset, inset, inset, inset, margin) { }
}
