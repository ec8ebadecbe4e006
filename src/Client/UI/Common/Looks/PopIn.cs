using System.Collections;
using System.Numerics;
using Host;

/// <summary>A panel that appears grows to its size while it fades in.</summary>
public class PopIn : Component
{
    /// <summary>Seconds, whatever the game's own clock does.</summary>
    [Set] public float time = 0.22f;
    [Set] public float from = 0.88f;
    [Set] public eUISound sound;

    /// <summary>A sheet in the middle that leaves much of the screen free is shown larger, so that its letters are easy to read.</summary>
    [Set] public bool fillsScreen;

    /// <summary>How far figures on the sheet reach above it.</summary>
    [Set] public float reachAbove;

    /// <summary>The cross in the corner, which Esc presses.</summary>
    [Set] public Button? close;

    private const float Largest = 1.2f, FreeHeight = 564, FreeWidth = 0.92f;

    // On a small screen, where no bar lies over it.
    private const float LargestOnSmall = 1.5f, HeightOnSmall = 644, WidthOnSmall = 0.95f, SmallScreen = 0.9f;

    private float grown = 1;

    protected override void OnEnabled()
    {
        StartTask(Grow());
        if (sound != eUISound.None) QelUISoundPlayer.PlaySound(sound, false);
    }

    protected override void OnLateFrame()
    {
        float size = grown * (fillsScreen ? Stature() : 1);
        if (Transform.LocalScale.X != size) Transform.LocalScale = new Vector3(size);
    }

    private float Stature()
    {
        bool isMoved = MathF.Abs(Transform.LocalPosition.X) > 1;
        if (isMoved || Transform.Parent is not UIRect room) return 1;
        var sheet = SceneObject.Rect.Rect;
        bool isSmall = Canvas.PixelsPerUnit < SmallScreen && GetComponentInParent<UIBase>() is { Layer: >= eUILayer.layer_popup };
        var (height, width, largest) = isSmall ? (HeightOnSmall, WidthOnSmall, LargestOnSmall) : (FreeHeight, FreeWidth, Largest);
        return Math.Clamp(MathF.Min(height / (sheet.Height + reachAbove), width * room.Rect.Width / sheet.Width), 1, largest);
    }

    private IEnumerator Grow()
    {
        var group = SceneObject.GetOrAddComponent<CanvasGroup>();
        for (float passed = 0; passed < time; passed += Clock.UnscaledDelta)
        {
            grown = Ease.Evaluate(EaseType.OutBack, from, 1, passed / time);
            group.Alpha = MathF.Min(1, 2 * passed / time);
            yield return null;
        }
        (grown, group.Alpha) = (1, 1);
    }
}
