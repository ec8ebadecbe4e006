using System.Collections;
using System.Numerics;
using Host;

/// <summary>Lets a window appear: it grows a little and becomes visible, with a sound.</summary>
public class WindowEntrance : QelScenelet
{
    private const float Time = 0.18f;

    [Set] public UIRect Sheet;
    [Set] public float FirstScale = 0.92f;

    /// <summary>What darkens the rest of the screen.</summary>
    [Set] public CanvasGroup? Shade;

    public void Play()
    {
        QelUISoundPlayer.PlaySound(eUISound.UIOpen_Common, false);
        StopAllTasks();
        StartTask(Appear());
    }

    private IEnumerator Appear()
    {
        // Windows also open while the game stands still.
        for (float passed = 0; passed < Time; passed += MathF.Min(Clock.UnscaledDelta, 0.05f))
        {
            float share = passed / Time;
            Show(share);
            Sheet.LocalScale = new Vector3(Ease.Evaluate(EaseType.OutBack, FirstScale, 1, share));
            yield return null;
        }
        End();
    }

    protected override void OnDisabled() => End();

    private void End()
    {
        if (Sheet == null) return;
        Show(1);
        Sheet.LocalScale = Vector3.One;
    }

    private void Show(float share)
    {
        Sheet.GetOrAddComponent<CanvasGroup>().Alpha = share;
        if (Shade != null) Shade.Alpha = share;
    }
}
