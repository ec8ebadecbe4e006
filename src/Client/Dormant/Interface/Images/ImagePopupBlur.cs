using Host;

/// <summary>What lies behind a popup, softened and darkened. It takes no touches.</summary>
public class ImagePopupBlur : Image
{
    [Set] public float alpha_ = 0.2f;

    protected override void OnStart() => RaycastTarget = false;

    protected override void Build(List<DrawItem> into)
    {
        float light = 1 - alpha_;
        var color = new Color(light, light, light, Color.A);
        into.Add(new DrawItem { Kind = DrawKind.Blur, Area = Rect.Rect, Upper = color, Lower = color });
    }
}
