using Host;

/// <summary>Shows somebody beside the content of a page as far as the page is wider than on a usual screen.</summary>
public class PictureInSpareWidth : Component, ISizeChanged
{
    private const float LeastWidth = 280;

    /// <summary>How wide the row is on a usual screen, with the gap before the picture.</summary>
    [Set] private float usual_;
    [Set] private SceneObject picture_;

    public void Hold(SceneObject picture, float usual) => (picture_, usual_) = (picture, usual);

    void ISizeChanged.OnSizeChanged()
    {
        float spare = SceneObject.Rect.Rect.Width - usual_;
        picture_.SetActive(spare >= LeastWidth);
        var wish = picture_.GetComponent<LayoutElement>()!;
        (wish.MinWidth, wish.PreferredWidth) = (spare, spare);
    }
}
