using Host;

// What belongs to a head: the light behind it, and small signs of one size beside that of the class.
public partial class uItemCard
{
    /// <summary>Distance of the signs in the corners from the card's edge, so that they stay within the frame.</summary>
    private const float SignEdge = 2;

    /// <summary>Size of a sign on its dark ground, on a large card.</summary>
    private const float LargeMark = 30;

    /// <summary>A sign in a corner of a small card: on the screen, and of the card; the drawing on its disc, and the disc beyond the frame.
    /// </summary>
    private const float CornerPixels = 25, SmallestCorner = 31, LargestCorner = 46, OnDisc = 0.8f, OverFrame = 1;

    /// <summary>Where signs begin in the corner that has the tick.</summary>
    private const float BelowTick = 27;

    /// <summary>Size of the rank's medal above the foot: in pixels, and its limits on the card.</summary>
    private const float MedalPixels = 28, SmallestMedal = 28, LargestMedal = 36, BesideMedal = -1;

    [Set] private Image? light_, classDisc_;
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

    private float CornerSize => Math.Clamp(CornerPixels / ShrunkInPixels, SmallestCorner, LargestCorner);

    private void ArrangeCorner()
    {
        imgIconType_!.Enabled = classDisc_!.Enabled = class_ != Qel.Shared.BattleType.None;
        if (!classDisc_.Enabled) return;
        float size = CornerSize, inset = size * (1 - OnDisc) / 2 - OverFrame;
        classDisc_.Rect.Hold(Alignment.UpperLeft, -OverFrame, OverFrame, size, size);
        imgIconType_.Rect.Hold(Alignment.UpperLeft, inset, -inset, size * OnDisc, size * OnDisc);
    }

    /// <summary>How he stands is told in the corner, with what one must know before giving him away on top.</summary>
    /// <param name="foot">Where the picture begins.</param>
    private void ArrangeSigns(float foot)
    {
        float medal = Math.Clamp(MedalPixels / ShrunkInPixels, SmallestMedal, LargestMedal);
        float top = objectCheck!.ActiveSelf ? BelowTick : -OverFrame;
        int inCorner = MarkCount - (rankObject!.ActiveSelf ? 1 : 0);
        float corner = MathF.Min(IsSlight ? SmallestCorner : CornerSize, (SmallSize - foot - top) / Math.Max(1, inCorner));
        for (int i = 0; i < marks_.Length; i++)
        {
            var mark = marks_[i];
            if (!mark.ActiveSelf) continue;
            bool isRank = mark == rankObject;
            mark.Transform.LocalScale = new(isRank && IsSlight ? 0 : 1);
            discs_[i].Color = isRank ? Color.Clear : Color.White;
            if (isRank)
            {
                mark.Rect.Hold(Alignment.LowerLeft, BesideMedal, foot, medal, medal);
                continue;
            }
            mark.Rect.Hold(Alignment.UpperRight, OverFrame, -top, corner, corner);
            top += corner;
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
