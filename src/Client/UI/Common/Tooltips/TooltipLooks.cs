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
        .Over(Beak(-1).As(out left).Hidden(), Alignment.MiddleLeft, inset: -BeakReach)
        .Over(Beak(1).As(out right).Hidden(), Alignment.MiddleRight, inset: -BeakReach);

    /// <summary>Half of a square that stands on its corner; it opens the panel's edge.</summary>
    private static Box Beak(int side)
    {
        const float Opened = 5, Side = 26;
        var beak = Place(Square(Theme.Ink, Side + 6), Square(rim, Side + 1), Square(ground, Side - 3))
            .Width(BeakReach + Opened)
            .Height(44);
        beak.Element.AddComponent<RectMask>();
        return beak;

        Box Square(Color colour, float size)
        {
            var square = Place().As(out Image image).Tint(colour).At(new Vector2(side < 0 ? 1 : 0, 0.5f), size, size);
            square.Element.Rect.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 4);
            image.RaycastTarget = false;
            return square;
        }
    }
}
