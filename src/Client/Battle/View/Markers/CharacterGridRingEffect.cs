using System.Numerics;
using Host;
using static BattleSystem.BattleActor;
using static GlintManager;

/// <summary>The ring below an opposing hero: one while he stands, another while he runs.</summary>
public class CharacterGridRingEffect
{
    public enum eGridRingStatus { Idle, Run, Max }

    private const float RingScale = 0.7f;

    private readonly Glint?[] glintRing_ = new Glint?[(int)eGridRingStatus.Max];
    private ZORBattleObject? target_;
    private eGridRingStatus curStatus_ = eGridRingStatus.Max;
    private Color color_;

    public void SetGridRingEffect(ZORBattleObject target, Team type)
    {
        target_ = target;
        color_ = type switch
        {
            Team.Monster when target is BattleMonster { IsBoss: true } => Color.Red,
            Team.EnemyHero => new(1, 0, 1),
            Team.Ally => Color.White,
            _ => color_,
        };
        curStatus_ = eGridRingStatus.Max;
        target.ModelData[eModelBone.Dummy_GroundTag].SceneObject.SetActive(true);
        Prepare(eGridRingStatus.Idle, eEffectTag.HeroGridRingIdle);
        Prepare(eGridRingStatus.Run, eEffectTag.HeroGridRingRun);

        // A revived unit still has his.
        void Prepare(eGridRingStatus status, eEffectTag tag)
        {
            ref var ring = ref glintRing_[(int)status];
            if (ring != null && ring.battleObject_ == target) ring.DeActive(false);
            else ring = Spawn(target, tag);
        }
    }

    public void SetGridRingStatus(eAniPrefix status)
    {
        var wanted = status is eAniPrefix.run or eAniPrefix.death ? eGridRingStatus.Run : eGridRingStatus.Idle;
        if (target_ == null || wanted == curStatus_) return;
        if (curStatus_ != eGridRingStatus.Max && glintRing_[(int)curStatus_] is { } shown) shown.DeActive(false);
        if (glintRing_[(int)(curStatus_ = wanted)] is not { } ring) return;
        ring.SetScaleCustom(RingScale);
        ring.Active();
        foreach (var layer in ring.GetComponentsInChildren<Effect>()) layer.Tint = color_;
    }

    /// <summary>Until the unit gets up again.</summary>
    public void Hide()
    {
        target_ = null;
        foreach (var ring in glintRing_)
            if (ring != null) ring.DeActive(false);
    }

    private static Glint? Spawn(ZORBattleObject unit, eEffectTag tag)
    {
        if (
            GlintManager.instance is not { } effects
            || effects.SpawnEffectToPosition(tag, unit.Transform.Position, -1, RingScale, Vector3.UnitY, null) is not { } ring
        )
            return null;
        ring.DeActive(false);
        ring.battleObject_ = unit;
        var follows = new SerializePositionInfo();
        follows.SetTarget(ring.Transform, unit);
        unit.SerializePosition.AddInfo(follows);
        return ring;
    }
}
