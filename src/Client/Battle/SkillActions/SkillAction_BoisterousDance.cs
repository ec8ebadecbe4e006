using System.Collections;
using System.Numerics;
using Host;
using Pool;
using Qel.Shared;

/// <summary>A flurry: the caster dashes through one enemy after another, picked by chance, and then stands where he stood.</summary>
public sealed class SkillAction_BoisterousDance : SkillAction
{
    private const int NormalAttacks = 3;
    private const float EffectLinger = 0.1f;

    // Effects that go on until the flurry ends.
    private readonly List<ZORGlint> glints_ = [];
    private List<ZORBattleObject> targets_ = [];
    private ZORBattleObject actor_ = null!;
    private ZORBattleObject? target_;
    private Vector3 positionOrigin_;
    private Quaternion rotationOrigin_;

    public override bool IsAutoStart => true;
    public override bool AnimControlBySkilAction => true;
    public int MaxHitCount { get; private set; } = 1;
    public int HitCount { get; private set; }

    private static SkillActionProperty_BoisterousDance Tuning => SkillActionDirector.instance!.BoisterousDance!;

    public override void Start(ZORBattleObject unit, ClipEvent? evt)
    {
        (actor_, targets_, MaxHitCount) = (unit, [.. BattleIdentify.GetEnemyList(unit, true)], SkillHitTable!.TargetCount);
        (positionOrigin_, rotationOrigin_) = (unit.transform.Position, unit.transform.Rotation);
        unit.BattleActor.Vehicle.Enable = false;
        ProcessSkillActionEffects(Tuning.StartEffects, isEnd: false);
    }

    public override void Update(ZORBattleObject unit)
    {
        if (target_ != null) return;
        if (HitCount < MaxHitCount) target_ = GetNextSubTarget();
        if (target_ != null) unit.StartCoroutineQel(MoveAndAttack(target_));
        else End(unit);
    }

    public override void End(ZORBattleObject unit)
    {
        if (IsFinished) return;
        ForgetTarget(unit);
        base.End(unit);
        ShowBody(true);
        (unit.transform.Position, unit.transform.Rotation) = (positionOrigin_, rotationOrigin_);
        SyncMove(unit);
        unit.BattleActor.Vehicle.Enable = true;
        ProcessSkillActionEffects(Tuning.EndEffects, isEnd: true);
        foreach (var glint in glints_)
            if (glint != null) PoolHelper.SetWillDespawn(glint.gameObject, EffectLinger);
    }

    private ZORBattleObject? GetNextSubTarget()
    {
        targets_.RemoveAll(static t =>
            t == null || t.HP < 1 || !t.BattleActor.Machine.Tag.IsOn((int)BattleSystem.Tags.Actor.IDs.EnableBeTarget)
        );
        return targets_.Count > 0 ? targets_[Dice.Rules.Range(0, targets_.Count)] : null;
    }

    // Whoever ends the flurry early ends this too: each wait is followed by a look at that.
    private IEnumerator MoveAndAttack(ZORBattleObject target)
    {
        var (tuning, place) = (Tuning, actor_.transform);
        var there = target.transform.Position;
        place.LookAt(there with { Y = place.Position.Y });
        var reach = (there - place.Position).Normalized() * tuning.Distance;
        Vector3 from = there - reach, to = there + reach;
        float speed = MathF.Max(BattleObjectStatus.CorrectMoveSpeed(actor_.Status[StatusType.MoveSpeed]), 0.1f);
        float timeToGo = 4 * tuning.Distance / (speed * tuning.MoveTimeScale);
        PlayAnyAttack(tuning.AniTimeScale);
        place.Position = from;
        yield return null;

        bool struck = false;
        for (float leftTime = timeToGo; leftTime > 0 && !IsFinished;)
        {
            place.Position = Vectors.Slerp(from, to, 1 - leftTime / timeToGo);
            leftTime -= QelTime.DeltaTime * tuning.AniTimeScale;
            if (!struck && leftTime <= timeToGo / 2)
            {
                struck = true;
                if (target != null && AddedHit() is { } hit) Strike(actor_, target, SkillTable!, hit, hit.HitDelayTime, from);
                ProcessSkillActionEffects(tuning.HitEffects, isEnd: false);
            }
            yield return null;
        }
        yield return Qel.Util.WaitForSeconds(tuning.NextMoveDelayTime, actor_);
        if (IsFinished) yield break;
        ShowBody(false);
        yield return Qel.Util.WaitForSeconds(tuning.MoveTimeDelayTime, actor_);
        if (IsFinished) yield break;
        ShowBody(true);
        target_ = null;
        HitCount++;
    }

    private void PlayAnyAttack(float speed)
    {
        var attack = actor_.SkillManager.GetNormalAttackData(Dice.Rules.Range(0, NormalAttacks));
        if (Enum.TryParse(attack?.SkillTable?.AnimClip, out eAniPrefix clip)) actor_.AnimPlayer.Play(clip, speed, isNotify: false);
    }

    private void ShowBody(bool seen)
    {
        var body = actor_.ModelData.ChildModel;
        if (body != null) body.SetActive(seen);
    }

    private void ProcessSkillActionEffects(List<SkillActionEffect> effects, bool isEnd)
    {
        foreach (var effect in effects)
        {
            if (effect.HasEffect) GlintManager.SpawnEffectBySkillAction(actor_, effect, glint => Keep(glint, isEnd));
            if (effect.HasSound) CantorHelper.PlaySoundBySkillAction(effect, actor_.transform.Position);
        }
    }

    private void Keep(ZORGlint glint, bool isEnd)
    {
        if (glint.Glint.lifeTime > 0) return;
        if (isEnd) PoolHelper.SetWillDespawn(glint.gameObject, EffectLinger);
        else glints_.Add(glint);
    }
}
