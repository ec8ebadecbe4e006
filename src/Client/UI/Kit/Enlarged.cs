using System.Numerics;
using Host;

/// <summary>Shows something that was made for a usual screen larger where there is more width, so that it grows without holes.</summary>
public class Enlarged : Component, ISizeChanged
{
    [Set] private SceneObject content_;
    [Set] private Vector2 usual_;
    [Set] private float most_;

    public void Hold(SceneObject content, Vector2 usual, float most) => (content_, usual_, most_) = (content, usual, most);

    void ISizeChanged.OnSizeChanged()
    {
        float scale = Math.Clamp(SceneObject.Rect.Rect.Width / usual_.X, 1, most_);
        content_.Transform.LocalScale = new(scale);
        var wish = SceneObject.GetComponent<LayoutElement>()!;
        (wish.MinHeight, wish.PreferredHeight) = (usual_.Y * scale, usual_.Y * scale);
    }
}
