using System.Collections;
using Host;

/// <summary>What the hero in the town says, in a bubble beside the head.</summary>
public partial class uTownWords : Component
{
    private const float Fade = 0.25f, Stay = 6;

    [Set] private QelText text_ = null!;
    [Set] private CanvasGroup group_ = null!;

    private StepTask? running;

    /// <summary>How often somebody has spoken here; he has two things to say, and says them by turns.</summary>
    private static int spoken;

    /// <summary>From now on it hears whoever stands on the stage.</summary>
    public void Follow()
    {
        group_.Alpha = 0;
        if (TownView.Current is { } stage) stage.Speaks = Say;
    }

    private void Say(UnitTable unit)
    {
        bool isGreeting = unit.SummonDialog > 0 && spoken % 2 == 1;
        int line = isGreeting ? unit.SummonDialog : unit.Dialog;
        string words = line > 0 ? line.zorLevelString() : "";
        if (words.Length == 0 || !SceneObject.ActiveInHierarchy) return;
        spoken++;
        text_.text = words;
        running?.Stop();
        running = StartTask(Show());
    }

    private IEnumerator Show()
    {
        for (float passed = group_.Alpha * Fade; passed < Fade; passed += Clock.UnscaledDelta)
        {
            group_.Alpha = passed / Fade;
            yield return null;
        }
        group_.Alpha = 1;
        yield return new WaitSeconds(Stay);
        for (float left = Fade; left > 0; left -= Clock.UnscaledDelta)
        {
            group_.Alpha = left / Fade;
            yield return null;
        }
        group_.Alpha = 0;
    }
}
