using System.Numerics;
using BattleSystem;
using Host;

namespace QelAI.Skill;

/// <summary>A piece of ground that shows where a skill will land, and that decides whom it hits.</summary>
public partial class SkillRange : QelScenelet
{
    private static readonly Vector3 lookAtPlace = new(0, 3, 12);

    public GroundShape Shape { get => Mark.Shape; set => Mark.Shape = value; }

    public float Body => Mark.Body;

    private GroundMark Mark => gameObject.GetOrAddComponent<GroundMark>();

    /// <summary>Drawn so wide that none of the heroes is hit whose feet are outside.</summary>
    public void Active(bool isActive)
    {
        if (isActive && BattleGame.Instance is { } game)
            foreach (var actor in game.BattleActorAgent.Actors.Values)
                if (actor.Agent is BattleHero hero && hero != null) Mark.Body = MathF.Max(Mark.Body, hero.Radius);
        gameObject.SetActive(isActive);
    }

    /// <summary>While the range is active, the boss turns his head along it.</summary>
    public void AddLookAtPoint()
    {
        var point = new SceneObject("LookAtPoint", gameObject);
        point.Transform.LocalPosition = lookAtPlace;
        point.AddComponent<HeadLookAtPoint>();
    }

    /// <summary>A range that isn't shown hits all the same.</summary>
    public void Show(bool isShow) => (Mark.Tint, Mark.Fill) = (Mark.Tint with { A = isShow ? 1 : 0 }, 0);

    public void SetProgress(float progress)
    {
        if (IsActiveAndEnabled) Mark.Fill = float.IsNaN(progress) ? 1 : Math.Clamp(progress, 0, 1);
    }

    public void SetMaterial(Material? material) => Mark.Tint = material != null ? material.GetColor("_FillColor", Mark.Tint) : Mark.Tint;

    public bool CheckCollision(Vector3 position, float radius) => Mark.Touches(position, radius);
}
