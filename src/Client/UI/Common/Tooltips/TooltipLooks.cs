using Host;
using static Kit;

/// <summary>What panels beside the finger have in common.</summary>
internal static class TooltipLooks
{
    /// <summary>Arrows at both sides, of which code shows the one that points to the finger.</summary>
    public static Box WithPointers(this Box panel, out SceneObject left, out SceneObject right) => panel
        .Over(Picture("back", 22).Tint(Theme.Gold).As(out left).Hidden(), Alignment.MiddleLeft, inset: -14)
        .Over(Picture("next", 22).Tint(Theme.Gold).As(out right).Hidden(), Alignment.MiddleRight, inset: -14);
}
