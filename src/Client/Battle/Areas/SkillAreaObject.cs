using System.Numerics;
using BattleSystem;
using Host;
using QelAI.Skill;

namespace SkillSystem;

/// <summary>Shows a lasting area on the ground, and says who stands in it.</summary>
public class SkillAreaObject : QelScenelet
{
    private GroundMark Mark => gameObject.GetOrAddComponent<GroundMark>();

    public void Active(bool shown) => gameObject.SetActive(shown);

    public void CopyForm(SkillRange skillRange) =>
        (Mark.Shape, Mark.Body, transform.Position, transform.Rotation) = (
            skillRange.Shape,
            skillRange.Body,
            skillRange.transform.Position,
            skillRange.transform.Rotation
        );

    public void SetAlpha(float alpha) => Mark.Tint = Mark.Tint with { A = alpha };

    public void SetProgress(float progress) => Mark.Fill = Math.Clamp(progress, 0, 1);

    public bool CheckCollision(Vector3 position, float radius) => Mark.Touches(position, radius);
}

/// <summary>Keeps the objects of areas that have ended for the next ones, by name.</summary>
public sealed partial class IndicatorSystem
{
    private readonly Dictionary<string, Stack<SkillAreaObject>> areaObjects = [];

    private static SkillSystem? Skills => BattleGame.Instance != null ? BattleGame.Instance.SkillSystem : null;

    /// <summary>Hidden; nothing when there is no such template.</summary>
    public static SkillAreaObject? Pop(string areaName)
    {
        if (Skills == null) return null;
        if (Skills.IndicatorSystem.areaObjects.TryGetValue(areaName, out var free) && free.TryPop(out var kept)) return kept;
        var made = ResourcesManager.LoadPrefab("Skill/" + areaName);
        if (made == null) return null;
        made.SetActive(false);
        made.Transform.SetParent(Skills.transform);
        return made.GetComponent<SkillAreaObject>();
    }

    public static void Push(SkillAreaObject? areaObject)
    {
        if (areaObject == null) return;
        areaObject.Active(false);
        if (Skills == null)
        {
            areaObject.gameObject.SafeDestroy();
            return;
        }
        var all = Skills.IndicatorSystem.areaObjects;
        if (!all.TryGetValue(areaObject.Name, out var free)) all[areaObject.Name] = free = new();
        free.Push(areaObject);
    }

    public void Clear()
    {
        foreach (var free in areaObjects.Values)
            while (free.TryPop(out var area))
                if (area != null) area.gameObject.SafeDestroy();
    }
}
