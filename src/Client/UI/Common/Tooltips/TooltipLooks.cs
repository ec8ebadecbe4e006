using Host;
using static Kit;

/// <summary>What panels beside the finger have in common.</summary>
internal static class TooltipLooks
{
    /// <summary>A few words with a picture beside them. A touch closes them, so that nothing else needs to be there.</summary>
    public static Box Remark(float width, Action close, Box picture, params ReadOnlySpan<Box?> words)
    {
        var remark = Layers(
            Row(picture, Column(words).Gap(8).Left().Grow()).Gap(22).On("popup").Pad(24, 22).Width(width).Hug().As(out PopIn _)
                .As(out Image ground).Named(close.Method.Name).OnClick(close));
        ground.RaycastTarget = true;
        return remark;
    }

    /// <summary>Arrows at both sides, of which code shows the one that points to the finger.</summary>
    public static Box WithPointers(this Box panel, out SceneObject left, out SceneObject right) => panel
        .Over(Picture("back", 22).Tint(Theme.Gold).As(out left).Hidden(), Alignment.MiddleLeft, inset: -14)
        .Over(Picture("next", 22).Tint(Theme.Gold).As(out right).Hidden(), Alignment.MiddleRight, inset: -14);
}
