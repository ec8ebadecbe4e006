using System.Numerics;
using Host;

/// <summary>Shows something that was made for a usual screen larger where there is more width, so that it grows without holes.</summary>
public class Enlarged : Component, ISizeChanged
{
    [Set] private SceneObject content_;
    [Set] private Vector2 usual_;
    [Set] private float most_;
    [Set] private bool isWide_;

    /// <param name="isWide">From its largest size on it becomes wider instead.</param>
    public void Hold(SceneObject content, Vector2 usual, float most, bool isWide) =>
        (content_, usual_, most_, isWide_) = (content, usual, most, isWide);

    void ISizeChanged.OnSizeChanged()
    {
        float scale = Math.Clamp(SceneObject.Rect.Rect.Width / usual_.X, 1, most_);
        content_.Transform.LocalScale = new(scale);
        if (isWide_) content_.Rect.Width = MathF.Max(usual_.X, SceneObject.Rect.Rect.Width / scale);
        var wish = SceneObject.GetComponent<LayoutElement>()!;
        (wish.MinHeight, wish.PreferredHeight) = (usual_.Y * scale, usual_.Y * scale);
    }
}
