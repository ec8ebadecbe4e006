using Host;

// What belongs to a head: the light behind it, and small signs of one size beside that of the class.
public partial class uItemCard
{
    /// <summary>All that lies in the corners stays within the frame.</summary>
    private const float SignEdge = 2;

    /// <summary>Of a sign on its dark ground, on a large card.</summary>
    private const float LargeMark = 30;

    /// <summary>Of the line's height, where there are many.</summary>
    private const float SmallestMark = 0.66f, LargeInLine = 1.4f;

    [Set] private Image? light_;
    [Set] private SceneObject[] marks_ = [];
    [Set] private Image[] discs_ = [];

    /// <summary>From the first tier to the last, and then for awakened ones.</summary>
    private static readonly Sprite[] lights =
    [
        .. Enumerable.Range(1, GlobalVariable.maxTier + 1).Select(static tier => new Sprite($"panel/tier{tier}-light")),
    ];

    /// <summary>The light behind a head of a tier.</summary>
    internal static Sprite LightOf(int tier, bool isAwake) => lights[isAwake ? GlobalVariable.maxTier : tier - 1];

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
        Arrange();
    }

    private int MarkCount
    {
        get
        {
            int count = 0;
            foreach (var mark in marks_)
                if (mark.ActiveSelf) count++;
            return count;
        }
    }

    /// <summary>
    /// In the line of a small card's level, in the order of what one must know before giving the hero away. What has no room there lies
    /// beside the face, on the smallest cards all of it with the class.
    /// </summary>
    /// <param name="to">Where the level begins.</param>
    private void ArrangeLine(float from, float line, float size, float to)
    {
        int count = MarkCount, inLine = IsTiny ? 0 : Math.Clamp((int)((to - from) / (SmallestMark * size)), 0, count);
        float sign = Math.Clamp((to - from) / Math.Max(1, inLine), SmallestMark * size, HasShortLevel ? LargeInLine * size : size);
        bool hasClass = IsTiny && class_ != Qel.Shared.BattleType.None;
        int beside = count - inLine + (hasClass ? 1 : 0), inColumn = Math.Max(2, (beside + 1) / 2);
        float aside = MathF.Min(size, (SmallSize - FootEdge - line - size) / inColumn);
        int place = 0, next = 0;
        if (hasClass) PutBeside(imgIconType_!.Rect);
        for (int i = 0; i < marks_.Length; i++)
        {
            var mark = marks_[i];
            if (!mark.ActiveSelf) continue;
            bool isInLine = place < inLine;
            mark.Transform.LocalScale = new(1);
            discs_[i].Color = isInLine ? Color.Clear : Color.White;
            if (isInLine) mark.Rect.Hold(Alignment.LowerLeft, from + place * sign, line + (size - sign) / 2, sign, sign);
            else PutBeside(mark.Rect);
            place++;
        }

        void PutBeside(UIRect rect)
        {
            bool isLeft = next < inColumn;
            rect.Hold(
                isLeft ? Alignment.UpperLeft : Alignment.UpperRight,
                isLeft ? FootEdge : -FootEdge,
                -FootEdge - next % inColumn * aside,
                aside,
                aside
            );
            next++;
        }
    }

    /// <summary>On a large card: below the class of a head, or at the other side of a thing. Many of them move together.</summary>
    private void ArrangeMarks()
    {
        int count = MarkCount;
        if (count == 0 || imgIconType_ == null) return;
        float top = SignEdge + (isHead_ ? imgIconType_.Rect.Height : textLevel_ != null ? textLevel_.FontSize + 6 : 0);
        float step = MathF.Min(LargeMark, (LargeHeight - 70 - top - LargeMark) / MathF.Max(1, count - 1));
        int place = 0;
        foreach (var mark in marks_)
        {
            if (!mark.ActiveSelf) continue;
            mark.Rect.Hold(
                isHead_ ? Alignment.UpperLeft : Alignment.UpperRight,
                isHead_ ? 4 : -5,
                -top - place * step,
                LargeMark,
                LargeMark
            );
            place++;
        }
    }
}
