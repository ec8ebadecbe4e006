namespace Host;

/// <summary>A whole picture by name, or what a camera sees; nothing before it has one.</summary>
public class RawImage : Graphic
{
    [Set] private string? texture;
    [Set] private Camera? view;
    [Set] private Area part;

    public string? Texture { get => texture; set { if (texture != value) { texture = value; MarkChanged(); } } }

    /// <summary>The camera whose picture is shown; it comes before the texture.</summary>
    public Camera? View { get => view; set { view = value; MarkChanged(); } }

    /// <summary>The part of the picture that is shown, 0 to 1; empty for all of it.</summary>
    public Area Part { get => part; set { if (part != value) { part = value; MarkChanged(); } } }

    protected override void Build(List<DrawItem> into)
    {
        bool live = view is { Destroyed: false };
        if (Color.A <= 0 || !live && texture is null) return;
        into.Add(new DrawItem
        {
            Kind = live ? DrawKind.View : DrawKind.Image,
            View = live ? view : null, Image = live ? null : texture,
            Area = Rect.Rect, Part = part, Upper = Color, Lower = Color, Fill = 1,
        });
    }
}
