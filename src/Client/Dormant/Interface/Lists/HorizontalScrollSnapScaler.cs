/*
 * Scales each page in every late frame by its distance from the middle. The first late frame after
 * enabling also sends the scroll to page 0.
 */
using System.Numerics;
using Host;

/// <summary>Shows the pages beside the middle one smaller.</summary>
public class HorizontalScrollSnapScaler : Component
{
    [Set] public float scale_ = 0.8268f;
    [Set] public HorizontalScrollSnap? scrollSnap_;

    private bool initPos_;

    protected override void OnLateFrame()
    {
        if (scrollSnap_ == null || !scrollSnap_.IsActiveAndEnabled) return;
        if (!initPos_)
        {
            initPos_ = true;
            scrollSnap_.GoToScreen(0);
        }
        float width = ((UIRect)Transform).Width, middle = width / 2 - scrollSnap_.ScreensContainer.AnchoredPosition.X;
        foreach (var child in scrollSnap_.ChildObjects)
        {
            // Squaring keeps pages near the middle large: half a width away the default gives
            // about 0.957, a whole width or more gives scale_.
            float share = MathF.Min(1, MathF.Abs(((UIRect)child).AnchoredPosition.X - middle) / width);
            child.LocalScale = new Vector3(float.Lerp(1, scale_, share * share));
        }
    }

    protected override void OnDisabled() => initPos_ = false;
}
