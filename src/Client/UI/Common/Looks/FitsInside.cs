using Host;

/// <summary>Scales an element of one size until it fits into the one around it.</summary>
public class FitsInside : Component, ISizeChanged
{
    [Set] private SceneObject? body;

    /// <param name="designed">Keeps its size and is scaled with all that is in it.</param>
    public void Hold(SceneObject designed) => body = designed;

    /// <summary>Scales an element that stands on the lower edge.</summary>
    public void HoldStanding(SceneObject designed)
    {
        Hold(designed);
        (designed.Rect.Pivot, designed.Rect.AnchoredPosition) = (new(0.5f, 0), default);
    }

    public void OnSizeChanged()
    {
        if (body == null || Transform is not UIRect { Width: > 0, Height: > 0 } outer) return;
        float scale = MathF.Min(outer.Width / body.Rect.Width, outer.Height / body.Rect.Height);
        body.Transform.LocalScale = new(scale, scale, 1);
    }
}
