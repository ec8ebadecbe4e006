using System.Numerics;
using Host;
using static Kit;

/// <summary>What panels beside the finger have in common.</summary>
internal static class TooltipLooks
{
    private const float BeakReach = 18;

    private static readonly Color ground = Color.Hex("F9EBC9"), rim = Color.Hex("D9A04A");

    /// <summary>A few words with a picture beside them. A touch closes them, so that nothing else needs to be there.</summary>
    public static Box Remark(float width, Action close, Box picture, params ReadOnlySpan<Box?> words)
    {
        var remark = Layers(
            Row(picture, Column(words).Gap(8).Left().Grow()).Gap(22).OnTip().Pad(26, 24).Width(width).Hug().As(out PopIn _)
                .As(out Image ground).Named(close.Method.Name).OnClick(close));
        ground.RaycastTarget = true;
        return remark;
    }

    /// <summary>Beaks at both sides, of which code shows the one that points to the finger.</summary>
    public static Box WithPointers(this Box panel, out SceneObject left, out SceneObject right) => panel
        .Over(Beak(new(1, 0.5f)).As(out left).Hidden(), Alignment.MiddleLeft, inset: -BeakReach)
        .Over(Beak(new(0, 0.5f)).As(out right).Hidden(), Alignment.MiddleRight, inset: -BeakReach);

    /// <summary>A panel that stands so far above the finger, with beaks that point down to it at the ends of its place.</summary>
    /// <param name="beyond">How far the panel reaches over both ends.</param>
    public static Box Above(Box panel, float lift, float beyond, out SceneObject left, out SceneObject right)
    {
        return Place(
            panel.Inside(-beyond, 0, -beyond, lift),
            Below(0).As(out left),
            Below(1).As(out right));

        Box Below(float end)
        {
            const float Height = BeakReach + Longer + Opened;
            var beak = Beak(new(0.5f, 1), Down).At(new Vector2(end, 0), Broad, Height).Hidden();
            beak.Element.Rect.AnchoredPosition = new(0, lift + Opened - Height / 2);
            return beak;
        }
    }

    private const float Opened = 5, Broad = 44, Aside = 26, Down = 34, Longer = 8;

    /// <summary>Half of a square that stands on its corner; it opens the panel's edge.</summary>
    /// <param name="edge">Where that lies, as a share of the beak.</param>
    private static Box Beak(Vector2 edge, float side = Aside)
    {
        var beak = Place(Square(Theme.Ink, side + 6), Square(rim, side + 1), Square(ground, side - 3))
            .Width(BeakReach + Opened)
            .Height(Broad);
        beak.Element.AddComponent<RectMask>();
        return beak;

        Box Square(Color colour, float size)
        {
            var square = Place().As(out Image image).Tint(colour).At(edge, size, size);
            square.Element.Rect.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 4);
            image.RaycastTarget = false;
            return square;
        }
    }
}
