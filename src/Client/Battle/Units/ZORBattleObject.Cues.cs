using System.Numerics;
using BattleSystem;
using Host;

// The events of a clip that only show something. Most are the model's own business.
public partial class ZORBattleObject : IClipEventReceiver
{
    // Up to this distance between the bodies a stroke is seen at the target; whoever strikes from further away swings before himself.
    private const float LongestStroke = 3;

    // How high claws are in their recipe, and how far from the middle of the target's body they are seen, as a share of its radius: before
    // the face, not over it.
    private const float ClawHeight = 0.9f, ClawDistance = 1;

    // A blade's way is about as long as whoever strikes is tall. It runs around his shoulder, a little before him.
    private const float BladeShare = 0.48f, LongestBlade = 1, ArmsShare = 0.14f, Shoulder = 0.5f;

    // By which factor the stroke of whoever leads is larger.
    private const float WideStroke = 1.35f;

    private int swings;

    /// <summary>An enemy's blow looks different from a hero's.</summary>
    protected virtual string FoesStroke =>
        StrokeEffects.Named(StrokeEffects.Tears(ModelData.blow_) ? StrokeEffects.Claw : StrokeEffects.Smack, StrokeEffects.Foe);

    public void OnClipEvent(ClipEvent evt)
    {
        switch (evt.effectType_)
        {
            case eEffectType.HitPoint: HitPoint(evt); break;
            case eEffectType.MultiHitPoint: MultiHitPoint(evt); break;
            case eEffectType.ShotPoint: ShotPoint(evt); break;
            case eEffectType.MovePoint: MovePoint(evt); break;
            case eEffectType.EffectOn: EffectOn(evt); break;
            case eEffectType.LineEffectOn: LineEffectOn(evt); break;
            case eEffectType.ShakeOn: ShakeOn(evt); break;
            case eEffectType.CameraNoiseOn: CameraNoiseOn(evt); break;
            case eEffectType.TerrainChangeOn: TerrainChangeOn(evt); break;
            case eEffectType.ChainLine: ChainLine(evt); break;
            case eEffectType.OutlineStart: TakeStage(evt); break;
            default: ModelData.OnClipEvent(evt); break;
        }
        if (evt.effectType_ is eEffectType.HitPoint or eEffectType.MultiHitPoint or eEffectType.ShotPoint) ShowNamesake();
    }

    /// <summary>A channelling effect is started once for each target, and drawn towards it or from it.</summary>
    public void EffectOn(ClipEvent evt)
    {
        // Guests in a raid are drawn away from the boss, where a stroke would hit nothing.
        if (Shows(evt, StrokeEffects.Swing) && BattleMode.IsRaid && HasActor && BattleActor.IsGuest) return;
        if (Shows(evt, StrokeEffects.Swing) && StrikesByGround) return;
        // Whoever strikes with his body has no blade.
        bool isBlunt = this is BattleMonster && !StrokeEffects.Tears(ModelData.blow_);
        if (Shows(evt, StrokeEffects.Swing) && BattleMode.IsRaid && isBlunt) return;
        if (Shows(evt, StrokeEffects.Swing) && StruckByHand() is { } struck)
        {
            StrokeOn(struck, evt, ((struck.Transform.Position - Transform.Position) with { Y = 0 }).Normalized());
            return;
        }
        // The ring of the threat is enough, and in raids one at his feet would be taken for the ground that he strikes.
        if (Shows(evt, StrokeEffects.Gather) && this is BattleMonster && IsTeam(BattleActor.Team.Enemy)) return;
        if (evt.prefabName_.EndsWith(StrokeEffects.Foe, StringComparison.Ordinal))
        {
            if (this is BattleMonster && IsTeam(BattleActor.Team.Enemy)) Threaten(evt);
            return;
        }
        if (!evt.IsShowChannelingEffectInfo || CurrentTargets() is not { Count: > 0 } targets)
        {
            ModelData.EffectOn(evt, null);
            return;
        }
        foreach (var target in targets.ToArray()) Channel(evt, target);
    }

    public void LineEffectOn(ClipEvent evt) => ModelData.LineEffectOn(evt, line =>
    {
        line.SceneObject.SetActive(true);
        if (CurrentTargets() is not [var target, ..] || target == null || line.lineRenderer_ == null) return;
        var from = ModelData[evt.targetBone_].Position;
        line.lineRenderer_.Points.Clear();
        line.lineRenderer_.Points.AddRange([from, target.Transform.Position with { Y = from.Y }]);
    });

    /// <summary>In a crowd of several parties only the player's own and the boss shake the picture.</summary>
    public void ShakeOn(ClipEvent evt)
    {
        if (CameraManager.instance == null || (BattleMode.IsRaid && !IsTeam(BattleActor.Team.Hero | BattleActor.Team.Monster))) return;
        CameraManager.instance.ShakeCamera(eCameraShakeType.XYZ, evt.shakeAmount_, evt.shakeSpeed_, evt.shakeTime_, false);
    }

    public void CameraNoiseOn(ClipEvent evt)
    {
        if (CameraManager.instance != null) CameraManager.instance.CameraNoiseOn(evt.noiseTime_, evt.noiseSpeed_);
    }

    public void TerrainChangeOn(ClipEvent evt)
    {
        var terrain = Rendering.TerrainChangeManager.instance;
        if (terrain == null) return;
        terrain.startChange(SceneObject, evt.borderColor_, evt.durationTime_, evt.finishTime_, evt.changeSpeed_, evt.maxRadius_, this);
    }

    public void ChainLine(ClipEvent evt) =>
        ModelData.ChainLine(evt, CurrentTargets()?.Select(static target => target.ModelData[eModelBone.Bip001_Spine1]) ?? []);

    // The actions call these, without an event.
    public void OutlineStop() => ModelData.OutlineStop();
    public void UltimateSkillStart() => ModelData.UltimateSkillStart();

    public void PlayKnockback(Vector3 offset, float time, EaseType easing) => ModelData.PlayKnockback(offset, time, easing);
    public void PlayJump(Vector3 offset, float time) => ModelData.PlayJump(offset, time);

    private List<ZORBattleObject>? CurrentTargets() =>
        SkillManager.PreTargets.Count > 0
            ? SkillManager.PreTargets
            : SkillManager.GetTargets(SkillManager.ExecuteSkill.SkillData, SkillManager.HitSequence);

    // A skill begins with the cue for the outline of its caster.
    private void TakeStage(ClipEvent evt)
    {
        ModelData.OnClipEvent(evt);
        if (!HasActor || BattleActor.IsGuest) return;
        Announce(SkillManager.ExecuteSkill.SkillData?.SkillTable);
    }

    internal ZORBattleObject? CurrentPrey() =>
        BattleActorAgent.FindActor(BattleActor.Param.TargetGuid) is { Agent: var prey } && prey != null ? prey : null;

    // What runs over the ground that a raid's boss has marked is all that his skill consists of, unless he strikes with his claws.
    private bool StrikesByGround =>
        BattleMode.IsRaid
        && this is BattleMonster { IsBoss: true }
        && BattleActor is BattleActorForSeq { SequenceParam.skillInfo: { } skill }
        && skill.GetSkillTable()?.SkillIcon.StartsWith(StrokeEffects.Claw, StringComparison.Ordinal) == false;

    private static bool Shows(ClipEvent evt, string stroke) =>
        evt.prefabName_.StartsWith(StrokeEffects.Folder + stroke, StringComparison.Ordinal);

    /// <summary>The enemy whom this unit's blows reach now.</summary>
    public ZORBattleObject? StruckByHand()
    {
        // Guests in a raid are drawn elsewhere than they stand.
        if (!HasActor || BattleActor.IsGuest || BattleActorAgent.FindActor(BattleActor.Param.TargetGuid) is not { } struck) return null;
        var target = struck.Agent;
        if (target == null || target.IsTeam(BattleActor.Team.Enemy) == IsTeam(BattleActor.Team.Enemy)) return null;
        float apart = ((target.Transform.Position - Transform.Position) with { Y = 0 }).Length();
        return apart - Radius - target.Radius < LongestStroke ? target : null;
    }

    /// <summary>A blade's way is seen around the shoulder of whoever strikes and goes with him; claws on the side of the target that faces
    /// him, and with the target.</summary>
    /// <param name="way">To which side he strikes.</param>
    private void StrokeOn(ZORBattleObject target, ClipEvent evt, Vector3 way)
    {
        string stroke = IsTeam(BattleActor.Team.Enemy) ? FoesStroke : evt.prefabName_;
        bool isBlade = stroke.StartsWith(StrokeEffects.Folder + StrokeEffects.Swing, StringComparison.Ordinal);
        float tall = Height * Transform.WorldScale.Y;
        if (isBlade) stroke = stroke.Replace(StrokeEffects.Swing, StrokeEffects.Swings[swings++ % StrokeEffects.Swings.Count]);
        var shown = GlintManager.SpawnEffectWithOption(
            isBlade ? ModelData : target.ModelData,
            isBlade ? MathF.Min(tall * BladeShare, LongestBlade) * (Loudness == 1 ? WideStroke : 1) : EffectScale,
            stroke,
            true,
            eModelBone.Dummy_Root,
            default,
            default,
            evt.scaleOffSet_,
            null
        );
        if (shown == null) return;
        BeginBlow();
        shown.Striker = this;
        float claws = MathF.Min(target.ModelData.GetHitPoint().Y, Transform.Position.Y + tall) - ClawHeight * EffectScale;
        shown.Transform.Position = isBlade
            ? Transform.Position + way * (tall * ArmsShare) + new Vector3(0, tall * Shoulder, 0)
            : (target.Transform.Position - way * (target.Radius * ClawDistance)) with { Y = claws };
        if (way != default) shown.Transform.Forward = way;
    }

    private void Channel(ClipEvent evt, ZORBattleObject target) => ModelData.EffectOn(evt, effect =>
    {
        if (target == null || effect == null) return;
        target.ChannelingEffect = effect.SceneObject;
        var chest = target.ModelData[eModelBone.Bip001_Spine1];
        if (evt.isReverseChanneling_) chest.AddChildObject(effect);
        effect.Glint.SetGravityTarget(evt.isReverseChanneling_ ? ModelData[evt.targetBone_] : chest);
    });
}
