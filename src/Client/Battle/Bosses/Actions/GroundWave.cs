using System.Numerics;
using BattleSystem.Conditions.Actor;
using Host;
using QelAI.Skill;

namespace BattleSystem.Actions.Actor;

/// <summary>What a boss's skill consists of runs over the ground that it strikes, from him to the far edge. The skill's icon says what
/// that is.</summary>
internal sealed class GroundWave
{
    private const string Ground = "effect/ground_";
    private const float Between = 2.3f, Pace = 16, Middle = 0.42f;
    private static readonly string crater = StrokeEffects.Named(StrokeEffects.Crater, "white");

    private string effect = "";
    private float begun, reached;

    public void Begin(SkillTable? skill, IReadOnlyList<SkillRange> ranges)
    {
        effect = skill is { SkillIcon: { Length: > 0 } icon } ? Ground + icon.Split('_')[0] : "";
        (begun, reached) = (Clock.Time, 0);
        foreach (var range in ranges)
        {
            var at = range.Shape.IsClosed ? default : range.Shape.At(0.5f, Middle);
            var place = range.transform;
            ConditionUtil.DequeueSkillEffect(crater, place.Position + place.Direction(new(at.X, 0, at.Y)), Quaternion.Identity);
        }
    }

    public void Clear() => effect = "";

    /// <summary>What the last blow has left on the ground gives way to the next one's mark.</summary>
    public static void ClearGround(float fade)
    {
        foreach (var left in Effect.Visible)
        {
            bool isOfGround =
                left.Path == StrokeEffects.Comet || left.Path == crater || left.Path.StartsWith(Ground, StringComparison.Ordinal);
            if (isOfGround && left.GetComponentInParent<Glint>() is { } whole && whole != null) whole.StopSmoothly(fade);
        }
    }

    public void Run(IReadOnlyList<SkillRange> ranges)
    {
        if (effect.Length == 0) return;
        float reach = (Clock.Time - begun) * Pace;
        foreach (var range in ranges)
        {
            var shape = range.Shape;
            int rows = Math.Max((int)MathF.Round((shape.Far - shape.Near) / Between), 1);
            for (int row = 0; row < rows; row++)
            {
                float outwards = (row + 0.5f) / rows, way = outwards * (shape.Far - shape.Near);
                if (way >= reached && way < reach) Fill(range, outwards);
            }
        }
        reached = reach;
    }

    private void Fill(SkillRange range, float outwards)
    {
        var shape = range.Shape;
        float length = shape.IsRound
            ? shape.At(0, outwards).Length() * shape.Degrees * Angles.Degree
            : Vector2.Distance(shape.At(0, outwards), shape.At(1, outwards));
        int count = Math.Max((int)MathF.Round(length / Between), 1);
        for (int i = 0; i < count; i++)
        {
            var at = shape.At((i + 0.5f) / count, outwards);
            var place = range.transform;
            ConditionUtil.DequeueSkillEffect(effect, place.Position + place.Direction(new(at.X, 0, at.Y)), Quaternion.Identity);
        }
    }
}
