using Art.Units;

namespace Packs;

/// <summary>What is seen and heard around the blows of a movement, by the weapon and the element of who strikes.</summary>
internal static class MovementEffects
{
    private const int SwingLead = 3;

    /// <param name="blows">The movement's hits, shots and dashes, in their order.</param>
    /// <param name="isUltimate">The movement belongs to the unit's ultimate skill.</param>
    /// <param name="isHeavy">The ground answers to the blow.</param>
    public static IEnumerable<ClipCue> Around(List<ClipCue> blows, UnitModel body, bool isUltimate, bool isHeavy)
    {
        if (blows.Count == 0) yield break;
        var (movement, first, element) = (blows[0].Movement, blows[0].Frame, body.Spec.Element.ToString().ToLowerInvariant());
        bool isSkill = movement is not (eAniPrefix.attack1 or eAniPrefix.attack2), casts = body.Moves is "staff" or "bucket" or "lute";
        string colour = ProjectileTemplates.TintOf(element);

        // A green ring would look like help.
        string ring = body.Spec.Species != null ? StrokeEffects.Enemy : element;
        if (isSkill) yield return Cue(eEffectType.EffectOn, 0, StrokeEffects.Named(isUltimate ? "surge" : StrokeEffects.Gather, ring));
        if (isSkill) yield return Cue(eEffectType.SoundOn, 0, "cast");
        if (isSkill) yield return Cue(eEffectType.OutlineStart, 0, colour);
        if (!casts && blows.Find(static blow => blow.Kind == eEffectType.HitPoint) is { } stroke)
            yield return Cue(eEffectType.EffectOn, stroke.Frame - SwingLead, StrokeEffects.Named(StrokeEffects.Swing, element));
        yield return Cue(eEffectType.SoundOn, first - SwingLead, isSkill || casts ? element : "swing");
        foreach (var dash in blows.Where(static blow => blow.Kind == eEffectType.MovePoint)) yield return Cue(eEffectType.AfterImgOn, dash.Frame, colour);
        if (isSkill && body.Moves == "dagger") yield return Cue(eEffectType.Stealth, 0);
        if (!casts && body.Moves != "bow" && blows.Find(static blow => blow.Kind == eEffectType.HitPoint) is { } landing)
            yield return Cue(eEffectType.TimeScaleOn, landing.Frame + 1, isUltimate ? "heavy" : isSkill ? "skill" : "light");
        if (isSkill && body.Spec.Species != null) yield return Cue(eEffectType.EffectOn, first, StrokeEffects.Named(StrokeEffects.Quake, "white"));
        if (isSkill && isHeavy && body is { Spec.Species: not null, Hover: 0 } && blows.Find(static blow => blow.Kind == eEffectType.HitPoint) is { } stamp)
            yield return Cue(eEffectType.TerrainChangeOn, stamp.Frame, colour);
        // Anybody may be an enemy. Only then they show.
        if (isSkill) yield return Cue(eEffectType.EffectOn, 0, StrokeEffects.Named(StrokeEffects.Threat, StrokeEffects.Foe));
        if (isSkill) yield return Cue(eEffectType.EffectOn, 0, StrokeEffects.Named(StrokeEffects.Alarm, StrokeEffects.Foe));
        if (isSkill && blows.Find(static blow => blow.Kind == eEffectType.HitPoint) is { } hit)
            yield return Cue(eEffectType.EffectOn, hit.Frame + 1, StrokeEffects.Named(casts ? StrokeEffects.Reach : StrokeEffects.ReachLow, StrokeEffects.Foe));
        if (!isUltimate) yield break;

        if (body.Moves is "heavy" or "fists" or "spear" or "sword")
        {
            yield return Cue(eEffectType.JumpPoint, first - ClipCue.JumpFrames);
            yield return Cue(eEffectType.AfterImgOn, first - ClipCue.JumpFrames, colour);
        }
        yield return Cue(eEffectType.ShakeOn, first);
        // Lightning runs to those who are struck. Priests and bards help, and whoever is helped shows it.
        if (casts && body.Spec.Class is not (UnitClass.Priest or UnitClass.Bard)) yield return Cue(eEffectType.ChainLine, first, colour);

        ClipCue Cue(eEffectType kind, int frame, string template = ClipEventList.DefaultName) => new(movement, kind, Math.Max(frame, 0), 1, template);
    }
}
