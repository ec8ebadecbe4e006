namespace BattleSystem.Conditions.Actor;

/// <summary>What stays visible on a unit while conditions run. A result that several of them show is there once.</summary>
public class ConditionHitEffect(BattleActor actor)
{
    public const int MaxResult = 4;

    private record struct EffectAccum(int Index, int Count, ZORGlint? Effect);

    private readonly HashSet<int> exist = [];
    private readonly List<EffectAccum> effectAccum = [];

    public bool IsActive { get; private set; } = true;

    public void EffectOn(SkillHitTable hit, float angle, int casterGuid)
    {
        if (actor == null) return;
        EffectOff(hit);
        exist.Add(hit.Index);
        for (int slot = 0; slot < MaxResult; slot++)
        {
            if (ConditionUtil.ResultOf(hit, slot) is not { } result) continue;
            if (PlaceOf(result.Index) is >= 0 and int at)
                effectAccum[at] = effectAccum[at] with { Count = effectAccum[at].Count + 1 };
            else
                effectAccum.Add(
                    new(
                        result.Index,
                        1,
                        ConditionUtil.DequeueSkillEffect(actor, result, slot == 0 ? angle : 0, slot == 0 ? casterGuid : -1, true, false)
                    )
                );
        }
    }

    public void EffectOff(SkillHitTable hit)
    {
        if (actor == null || !exist.Remove(hit.Index)) return;
        for (int slot = 0; slot < MaxResult; slot++)
        {
            if (ConditionUtil.ResultOf(hit, slot) is not { } result || PlaceOf(result.Index) is not (>= 0 and int at)) continue;
            var shown = effectAccum[at] = effectAccum[at] with { Count = effectAccum[at].Count - 1 };
            if (shown.Count > 0) continue;
            effectAccum.RemoveAt(at);
            ConditionUtil.EnqueueSkillEffect(shown.Effect, 0);
        }
    }

    /// <summary>Hides the effects or shows them again; they stay the unit's.</summary>
    public void JustEffectActive(bool isActive)
    {
        IsActive = isActive;
        foreach (var shown in effectAccum)
            if (shown.Effect != null) shown.Effect.gameObject.SetActive(isActive);
    }

    public void Cleanup()
    {
        if (actor == null) return;
        foreach (var shown in effectAccum) ConditionUtil.EnqueueSkillEffect(shown.Effect, 0);
        effectAccum.Clear();
        exist.Clear();
    }

    private int PlaceOf(int result)
    {
        for (int at = 0; at < effectAccum.Count; at++)
            if (effectAccum[at].Index == result) return at;
        return -1;
    }
}
