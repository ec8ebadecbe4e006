using System.Collections;
using System.Numerics;
using Host;
using static BattleSkillDescManager;
using static BattleStateMessagePlotter;
using static HudLooks;

/// <summary>The name of a condition that has just come to a unit, beside its body. Only one is shown at a time.</summary>
[Template("uis/kor/battle/battleenchantdesc")]
public class uBattleEnchantDesc : QelScenelet, ILook
{
    private const float fixedMoveValue_ = 10, StartSpread = 100, Gap = 0.3f;
    private static readonly Color statusUpTextColor_ = Color.Hex("9AE6FF"), statusDownTextColor_ = Color.Hex("E3B0FF");
    private static readonly Color statusNoneTextColor_ = Theme.Cream;

    [Set] private QelText enchantDescText_ = null!;

    private Vector3 descWorldPositon_;
    private float outwards;

    /// <summary>Those of other parties would hide the player's own.</summary>
    public static void ShowEnchantDescript(EnchantDescInfo desc)
    {
        if (
            desc.targetObject != null
            && desc is { enchantDescIndex: > 0, targetObject.BattleActor.IsOfOtherParty: false }
            && BattleStateMessagePlotter.instance is { Shown: null }
            && BattleOverlays.Take<uBattleEnchantDesc>() is { } caption
        )
            caption.ShowEnchantDesc(desc);
    }

    public void ShowEnchantDesc(EnchantDescInfo desc)
    {
        descWorldPositon_ = desc.targetObject!.ModelData[BattleSystem.Conditions.Actor.ConditionUtil.GetModelBone(desc.bonePos)].Position;
        if (CameraManager.instance is { } rig)
        {
            // Away from the middle, where they fight.
            outwards = BattleOverlays.PlaceOf(descWorldPositon_) is { X: < 0 } ? -1 : 1;
            descWorldPositon_ += rig.MainCamera.Transform.Right * (outwards * (desc.targetObject.Radius + Gap));
        }
        var (color, postfix) = desc.statsUpDown switch
        {
            EnchantDescInfo.Up => (statusUpTextColor_, Texts.StatusUp.zorSystemString()),
            EnchantDescInfo.Down => (statusDownTextColor_, Texts.StatusDown.zorSystemString()),
            _ => (statusNoneTextColor_, ""),
        };
        (enchantDescText_.text, enchantDescText_.Color) = (desc.enchantDescIndex.zorSystemString() + postfix, color);
        BattleStateMessagePlotter.instance!.Shown = this;
        StartTask(Move(Enum.TryParse(desc.aniClipName, out eType kind) ? kind : eType.None));
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(10).Height(10);
        enchantDescText_ = Words(all, nameof(enchantDescText_), 16).Unbounded().At(Alignment.MiddleCenter, 0, 0, 300, 24);
        return look;
    }

    protected override void OnDisabled()
    {
        if (BattleStateMessagePlotter.instance is { } plotter && plotter.Shown == this) plotter.Shown = null;
    }

    protected override void OnLateFrame() => enchantDescText_.Enabled = BattleOverlays.Follow(this, descWorldPositon_);

    private IEnumerator Move(eType kind)
    {
        var plotter = BattleStateMessagePlotter.instance!;
        var (duration, x, y) = (plotter.GetDuration(kind), plotter.GetAnimationCurveX(kind), plotter.GetAnimationCurveY(kind));
        var start = plotter.GetRandomPos().AsVector2() * StartSpread + new Vector2(outwards * enchantDescText_.PreferredWidth / 2, 0);
        float side = kind == eType.StatusSector && Dice.Range(0, 2) == 0 ? -1 : 1;
        yield return During(duration, t => enchantDescText_.Rect.AnchoredPosition =
            start + new Vector2(side * (x?.Evaluate(t * duration) ?? 0), y?.Evaluate(t * duration) ?? 0) * fixedMoveValue_);
        yield return null;
        Qel.PoolSystem.At().Push(this);
    }
}
