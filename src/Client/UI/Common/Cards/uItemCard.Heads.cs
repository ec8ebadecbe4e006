using Host;

// What belongs to a head: the light behind it, and small signs of one size below that of the class.
public partial class uItemCard
{
    /// <summary>All that lies in the corners stays within the frame.</summary>
    private const float SignEdge = 2;

    /// <summary>Of a sign on its dark ground, on a small card and on a large one.</summary>
    private const float SmallMark = 25, LargeMark = 30;

    [Set] private Image? light_;
    [Set] private SceneObject[] marks_ = [];

    /// <summary>From the first tier to the last, and then for awakened ones.</summary>
    private static readonly Sprite[] lights =
    [
        .. Enumerable.Range(1, GlobalVariable.maxTier + 1).Select(static tier => new Sprite($"panel/tier{tier}-light")),
    ];

    private void DesignLight()
    {
        light_ = Make<Image>(nameof(light_));
        light_.Fill(face, 5, 5, 5, 5);
        light_.Sprite = lights[0];
        light_.Type = ImageType.Simple;
        light_.RaycastTarget = false;
        light_.Enabled = false;
    }

    private SceneObject Mark(string name, string? icon, out Image picture)
    {
        var mark = Looks.Icon(face, name, "panel/mark").SceneObject;
        picture = Looks.Icon(mark, "picture", icon == null ? null : Theme.Icon(icon));
        picture.Rect.AnchorMin = new(0.1f);
        picture.Rect.AnchorMax = new(0.9f);
        picture.Rect.OffsetMin = picture.Rect.OffsetMax = default;
        mark.SetActive(false);
        return mark;
    }

    private void ShowMark(SceneObject? mark, bool isOn)
    {
        if (mark == null || mark.ActiveSelf == isOn) return;
        mark.SetActive(isOn);
        ArrangeMarks();
    }

    /// <summary>
    /// Below the class of a head, or at the other side of a thing. Many of them move together; on a small card they lie at both sides of
    /// the face, in the order of what one must know before giving the hero away. Where nobody could make them out he has only the first,
    /// and none for his rank, which nearly everybody has, and a thing none at all.
    /// </summary>
    private void ArrangeMarks()
    {
        if (marks_.Length == 0 || imgIconType_ == null) return;
        int count = 0;
        foreach (var mark in marks_)
            if (mark.ActiveSelf) count++;
        if (count == 0) return;
        bool isAlone = IsSmall && frameTrans is { Width: > 0, Height: > 0 } && ShrunkInPixels < ShowsRowInPixels;
        float above = isHead_ ? imgIconType_.Rect.Height
            : !IsSmall && textLevel_ != null ? textLevel_.FontSize + 6
            : 0;
        float top = SignEdge + above;
        float room = (IsSmall ? SmallSize - AmountEdge - StarStrip : LargeHeight - 70) - top;
        float size = isAlone ? SignPixels / ShrunkInPixels
            : IsSmall ? SmallMark
            : LargeMark;
        bool isFace = isHead_ && IsSmall;
        int inColumn = isFace ? Math.Max(2, (count + 1) / 2) : count;
        float step = MathF.Min(size, (room - size) / MathF.Max(1, inColumn - 1));
        int place = 0;
        foreach (var mark in marks_)
        {
            if (!mark.ActiveSelf) continue;
            bool isShown = !isAlone || isFace && place == 0 && mark != rankObject;
            bool isLeft = isHead_ && place < inColumn;
            mark.Transform.LocalScale = new(isShown ? 1 : 0);
            float down = -top - place % inColumn * step;
            if (isShown) place++;
            mark.Rect.Hold(isLeft ? Alignment.UpperLeft : Alignment.UpperRight, isLeft ? 4 : -5, down, size, size);
        }
    }
}
