using System.Numerics;
using BattleSystem;
using Host;
using Qel.Shared;
using static HudLooks;

// All that a boss has is a thin line. Above it the last layer is so wide that every blow breaks a piece off, beside the number of those
// that are left.
public partial class uBossHPBar
{
    // All heroes together wear one down with about so many blows each.
    private const float BlowsForLayer = 1.2f;
    private const int MostLayers = 20;

    private const float LostFor = 0.7f, LostStands = 0.35f, LostFlashes = 0.35f;

    // What a great blow or the end of a layer breaks off falls out of the bar.
    private const float Chunk = 0.3f, FallsFor = 0.55f, FallsBy = 46, Tips = 9;

    // Each layer differs from the one below it.
    private static readonly Color[] layerColours = [Danger, Color.Hex("F0883A"), Color.Hex("C9529E")];

    [Set] private UIProgressbar nextLayer_ = null!, lostLayer_ = null!, layer_ = null!;
    [Set] private QelText layersLeft_ = null!;
    [Set] private Image chunk_ = null!;

    private readonly ProgressAni lost = new();
    private int layers = 1;
    private StepTask? fall, lostFlash;

    private static int LayersOf(int health)
    {
        if (BattleMode.HasEndlessBoss || BattleHeroManager.instance is not { } heroes) return 1;
        float blows = 0;
        foreach (var hero in heroes.AliveObjects) blows += hero.Status[StatusType.Attack];
        return blows <= 0 ? MostLayers : Math.Clamp((int)MathF.Round(health / (blows * BlowsForLayer)), 1, MostLayers);
    }

    private static Color ColourOf(int layer) => layerColours[(Math.Max(layer, 1) - 1) % layerColours.Length];

    private void DesignLayers(SceneObject groove)
    {
        nextLayer_ = Bar(groove, nameof(nextLayer_), Danger);
        lostLayer_ = Bar(groove, nameof(lostLayer_), Color.White);
        layer_ = Bar(groove, nameof(layer_), Danger);
        chunk_ = Plate(groove, nameof(chunk_), "gauge-fill");
        (chunk_.Color, chunk_.RaycastTarget) = (Color.White, false);
        chunk_.Show(false);
    }

    // Which one is worn down now, from 1 for the last, and how much of it is left.
    private (int Layer, float Left) LayerAt(float value)
    {
        float all = Math.Clamp(value, 0, 1) * layers;
        int layer = Math.Max(1, (int)MathF.Ceiling(all - 0.0001f));
        return (layer, all - layer + 1);
    }

    private void ShowLayer(float value)
    {
        var (layer, left) = LayerAt(value);
        layer_.Value = left;
        layer_.SetProgressColor(ColourOf(layer));
        nextLayer_.Value = layer > 1 ? 1 : 0;
        nextLayer_.SetProgressColor(Color.Lerp(ColourOf(layer - 1), Theme.Ink, 0.6f));
        layersLeft_.text = layers > 1 ? $"x{layer}" : "";
    }

    private void WearDown(float from, float to)
    {
        var (before, had) = LayerAt(from);
        var (now, left) = LayerAt(to);
        float whole = before == now ? had : 1;
        ShowLayer(to);
        lost.SetValue(MathF.Max(before == now ? lostLayer_.Value : 0, whole), left, LostFor, null, LostStands);
        if (!IsActiveAndEnabled) return;
        if (lostFlash is not null) StopTask(lostFlash);
        lostFlash = StartTask(During(LostFlashes, t => lostLayer_.SetProgressColor(Color.Lerp(Color.White, TrailColor, t * t))));
        if (before != now || whole - left > Chunk || DamagePlotter.instance is { Climax: not null }) BreakOff(left, whole);
    }

    private void BreakOff(float from, float to)
    {
        if (fall is not null) StopTask(fall);
        float wide = layer_.Width;
        chunk_.SceneObject.At(Alignment.MiddleLeft, 2 + from * wide, 0, MathF.Max((to - from) * wide, 6), layer_.SceneObject.Rect.Height);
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
