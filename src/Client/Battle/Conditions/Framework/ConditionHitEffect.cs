namespace BattleSystem.Conditions.Actor;

/// <summary>
/// What stays visible on a unit while conditions run. A result that several of them show is there once, and of many only the latest are
/// seen, each with a look of its own. When one of those ends, an earlier one shows again.
/// </summary>
public class ConditionHitEffect(BattleActor actor)
{
    public const int MaxResult = 4;

    private const int MostSeen = 3, Nowhere = -1;

    /// <param name="Effect">None for what is over at once.</param>
    /// <param name="Spot">Which place it has among those that are seen.</param>
    private record struct EffectAccum(SkillResultTable Result, int Count, ZORGlint? Effect, bool IsSeen = false, int Spot = Nowhere);

    private readonly HashSet<int> exist = [];
    private readonly List<EffectAccum> effectAccum = [];

    public bool IsActive { get; private set; } = true;

    public void EffectOn(SkillHitTable hit)
    {
        if (actor == null) return;
        bool again = !exist.Add(hit.Index);
        for (int slot = 0; slot < MaxResult; slot++)
        {
            if (ConditionUtil.ResultOf(hit, slot) is not { } result) continue;
            int at = PlaceOf(result.Index);
            if (at < 0) effectAccum.Add(new(result, 1, ConditionUtil.DequeueSkillEffect(actor, result)));
            else if (!again) effectAccum[at] = effectAccum[at] with { Count = effectAccum[at].Count + 1 };
            else if (effectAccum[at].Count == 1)
            {
                ConditionUtil.EnqueueSkillEffect(effectAccum[at].Effect, 0);
                effectAccum[at] = effectAccum[at] with { Effect = ConditionUtil.DequeueSkillEffect(actor, result) };
            }
        }
        Arrange();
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
        Arrange();
    }

    /// <summary>A short effect where the lasting one of that result is; none while that isn't seen.</summary>
    public void ShowTick(SkillResultTable? result)
    {
        var lasting = result != null && PlaceOf(result.Index) is >= 0 and int at ? effectAccum[at] : default;
        if (lasting is { Effect: not null, IsSeen: false }) return;
        string? name = ConditionUtil.GetOverTimeHitEffect(result);
        var tick = ConditionUtil.DequeueSkillEffect(actor, name, eModelBone.Bip001_Spine);
        if (tick != null && FootEffects.Suit(actor.Agent)) FootEffects.Place(tick, actor.Agent, lasting.Spot, isLifted: true);
    }

    /// <summary>Hides the effects or shows them again; they stay the unit's.</summary>
    public void JustEffectActive(bool isActive)
    {
        IsActive = isActive;
        Arrange();
    }

    public void Cleanup()
    {
        if (actor == null) return;
        foreach (var shown in effectAccum) ConditionUtil.EnqueueSkillEffect(shown.Effect, 0);
        effectAccum.Clear();
        exist.Clear();
    }

    private int PlaceOf(int result) => effectAccum.FindIndex(shown => shown.Result.Index == result);

    // The pool may have taken an effect back meanwhile.
    private bool IsThere(EffectAccum shown) => shown.Effect is { } effect && effect.Glint.battleObject_ == actor.Agent;

    private void Arrange()
    {
        int seen = 0;
        for (int at = effectAccum.Count - 1; at >= 0; at--)
        {
            var shown = effectAccum[at];
            bool isSeen = seen < MostSeen && IsThere(shown) && !IsSeenAfter(at, shown.Result.Effect);
            if (isSeen) seen++;
            effectAccum[at] = shown with { IsSeen = isSeen, Spot = isSeen ? shown.Spot : Nowhere };
        }
        bool isLarge = FootEffects.Suit(actor.Agent);
        for (int at = 0; at < effectAccum.Count; at++)
        {
            var shown = effectAccum[at];
            if (!IsThere(shown)) continue;
            if (shown.IsSeen && shown.Spot == Nowhere) effectAccum[at] = shown = shown with { Spot = FreeSpot() };
            bool isOverHead = shown.Result.eEffectBone == Qel.Shared.EffectBone.NameTag;
            if (shown.IsSeen && isLarge && shown.Result.Effect == FootEffects.Dome)
                FootEffects.PlaceAround(shown.Effect!.Glint, actor.Agent);
            else if (shown.IsSeen && isLarge && !(isOverHead && FootEffects.PlaceAtHead(shown.Effect!, actor.Agent)))
                FootEffects.Place(shown.Effect!, actor.Agent, shown.Spot, isOverHead);
            shown.Effect!.gameObject.SetActive(IsActive && shown.IsSeen);
        }
    }

    private bool IsSeenAfter(int at, string look)
    {
        while (++at < effectAccum.Count)
            if (effectAccum[at].IsSeen && effectAccum[at].Result.Effect == look) return true;
        return false;
    }

    private int FreeSpot()
    {
        int spot = 0;
        while (effectAccum.Exists(shown => shown.Spot == spot)) spot++;
        return spot;
    }
}
