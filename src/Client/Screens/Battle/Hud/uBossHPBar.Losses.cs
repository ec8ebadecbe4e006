using System.Collections;
using System.Numerics;
using Host;
using static HudLooks;

// One bar is all that a boss has, as its number says. So that every blow is seen all the same, the smallest loss flashes broadly enough,
// and a great one breaks a piece off. What he has lost since an ultimate struck him stays white until that has been read.
public partial class uBossHPBar
{
    // Shares of the bar: what is seen of any loss, and what is large enough to break off.
    private const float LeastSeen = 0.016f, LeastBrokenOff = 0.012f;
    private const float LeastOfUltimate = 0.075f, DrainTime = 0.6f;
    private const float FallTime = 0.55f, FallDistance = 46, FallAngle = 9, LeastChunkWidth = 10;

    [Set] private Image chunk_ = null!, lost_ = null!;

    private StepTask? fall, kept;

    private void DesignLosses(SceneObject groove)
    {
        // The boss's health is read on the loss.
        lost_ = Piece(nameof(lost_), Color.Hex("FFE9C4"));
        chunk_ = Piece(nameof(chunk_), Color.White);

        Image Piece(string name, Color colour)
        {
            var piece = Plate(groove, name, "gauge-fill");
            (piece.Color, piece.RaycastTarget) = (colour, false);
            piece.Show(false);
            return piece;
        }
    }

    private void ShowLoss(float from, float to)
    {
        if (IsActiveAndEnabled && kept is null && LeadingAct.IsUltimate) kept = StartTask(KeepLoss(from));
        progressDamageBar_.Value = MathF.Max(progressDamageBar_.Value, MathF.Min(1, to + LeastSeen));
        if (IsActiveAndEnabled && (from - to > LeastBrokenOff || LeadingAct.IsUltimate)) BreakOff(to, from);
    }

    private IEnumerator KeepLoss(float from)
    {
        // What others do until it strikes isn't its own.
        for (; IsAwaited(); from = Value) yield return null;
        lost_.Show(LeadingAct.IsUltimate);
        for (float left = 1; left > 0; left -= LeadingAct.IsUltimate ? 0 : QelTime.DeltaTime / DrainTime)
        {
            float high = float.Lerp(Value, MathF.Max(from, Value), left);
            float low = MathF.Max(0, MathF.Min(Value, high - LeastOfUltimate * left));
            Place(lost_, low, (high - low) * progressHPBar_.Width);
            yield return null;
        }
        lost_.Show(false);
        kept = null;

        bool IsAwaited() =>
            LeadingAct.IsUltimate && LeadingAct.IsAwaited;
    }

    private void Place(Image piece, float from, float wide) =>
        piece.SceneObject.At(Alignment.MiddleLeft, 2 + from * progressHPBar_.Width, 0, wide, progressHPBar_.SceneObject.Rect.Height);

    private void BreakOff(float from, float to)
    {
        if (fall is not null) StopTask(fall);
        Place(chunk_, from, MathF.Max((to - from) * progressHPBar_.Width, LeastChunkWidth));
        var place = chunk_.Rect.AnchoredPosition;
        chunk_.Show(true);
        fall = StartTask(During(FallTime, t =>
        {
            chunk_.Rect.AnchoredPosition = place - new Vector2(0, FallDistance * t * t);
            chunk_.Transform.LocalAngles = new(0, 0, -FallAngle * t);
            chunk_.Color = Color.White with { A = 1 - t * t };
            if (t == 1) chunk_.Show(false);
        }));
    }
}
