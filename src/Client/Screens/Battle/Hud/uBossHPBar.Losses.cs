using System.Numerics;
using Host;
using static HudLooks;

// One bar is all that a boss has, as its number says. So that every blow is seen all the same, the smallest loss flashes broadly enough,
// and a great one breaks a piece off.
public partial class uBossHPBar
{
    // Shares of the bar: what is seen of any loss, and what is large enough to break off.
    private const float LeastSeen = 0.016f, Chunk = 0.012f;
    private const float FallsFor = 0.55f, FallsBy = 46, Tips = 9, LeastChunk = 10;

    [Set] private Image chunk_ = null!;

    private StepTask? fall;

    private void DesignChunk(SceneObject groove)
    {
        chunk_ = Plate(groove, nameof(chunk_), "gauge-fill");
        (chunk_.Color, chunk_.RaycastTarget) = (Color.White, false);
        chunk_.Show(false);
    }

    private void ShowLoss(float from, float to)
    {
        progressDamageBar_.Value = MathF.Max(progressDamageBar_.Value, MathF.Min(1, to + LeastSeen));
        if (IsActiveAndEnabled && (from - to > Chunk || DamagePlotter.instance is { Climax: not null })) BreakOff(to, from);
    }

    private void BreakOff(float from, float to)
    {
        if (fall is not null) StopTask(fall);
        float wide = progressHPBar_.Width;
        chunk_.SceneObject.At(
            Alignment.MiddleLeft,
            2 + from * wide,
            0,
            MathF.Max((to - from) * wide, LeastChunk),
            progressHPBar_.SceneObject.Rect.Height
        );
        var place = chunk_.Rect.AnchoredPosition;
        chunk_.Show(true);
        fall = StartTask(During(FallsFor, t =>
        {
            chunk_.Rect.AnchoredPosition = place - new Vector2(0, FallsBy * t * t);
            chunk_.Transform.LocalAngles = new(0, 0, -Tips * t);
            chunk_.Color = Color.White with { A = 1 - t * t };
            if (t == 1) chunk_.Show(false);
        }));
    }
}
