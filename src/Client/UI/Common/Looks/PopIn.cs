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

    /// <summary>The cross in the corner, which Esc presses.</summary>
    [Set] public Button? close;

    protected override void OnEnabled()
    {
        StartTask(Grow());
        if (sound != eUISound.None) QelUISoundPlayer.PlaySound(sound, false);
    }

    private IEnumerator Grow()
    {
        var group = SceneObject.GetOrAddComponent<CanvasGroup>();
        for (float passed = 0; passed < time; passed += Clock.UnscaledDelta)
        {
            Transform.LocalScale = new Vector3(Ease.Evaluate(EaseType.OutBack, from, 1, passed / time));
            group.Alpha = MathF.Min(1, 2 * passed / time);
            yield return null;
        }
        (Transform.LocalScale, group.Alpha) = (Vector3.One, 1);
    }
}
