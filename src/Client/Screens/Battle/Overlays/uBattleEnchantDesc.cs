using System.Collections;
using System.Numerics;
using Host;
using static BattleSkillDescManager;
using static BattleStateMessagePlotter;
using static HudLooks;

/// <summary>The name of a condition that has just come to a unit, on its bar. Each takes the place of the one before.</summary>
[Template("uis/kor/battle/battleenchantdesc")]
public class uBattleEnchantDesc : QelScenelet, ILook
{
    public const float Height = 20;

    private const float fixedMoveValue_ = 10, StartSpread = 100, Around = 18;
    private static readonly Color statusUpTextColor_ = Color.Hex("9AE6FF"), statusDownTextColor_ = Color.Hex("E3B0FF");
    private static readonly Color statusNoneTextColor_ = Theme.Cream;

    [Set] private QelText enchantDescText_ = null!;
    [Set] private UIRect plate_ = null!;

    private uHPBar? bar;

    /// <summary>Shows only the own party's words: those of others would hide them.</summary>
    public static void ShowEnchantDescript(EnchantDescInfo desc)
    {
        if (
            desc.targetObject != null
            && desc is { enchantDescIndex: > 0, targetObject: { BattleActor.IsOfOtherParty: false, HPBar.IsActiveAndEnabled: true } }
            && BattleOverlays.Take<uBattleEnchantDesc>() is { } caption
        )
            caption.ShowEnchantDesc(desc);
    }

    public void ShowEnchantDesc(EnchantDescInfo desc)
    {
        (bar = desc.targetObject!.HPBar!).Word = this;
        var (color, postfix) = desc.statsUpDown switch
        {
            EnchantDescInfo.Up => (statusUpTextColor_, Texts.StatusUp.zorSystemString()),
            EnchantDescInfo.Down => (statusDownTextColor_, Texts.StatusDown.zorSystemString()),
            _ => (statusNoneTextColor_, ""),
        };
        (enchantDescText_.text, enchantDescText_.Color) = (desc.enchantDescIndex.zorSystemString() + postfix, color);
        plate_.Width = enchantDescText_.PreferredWidth + Around;
        Follow();
        StartTask(Move(Enum.TryParse(desc.aniClipName, out eType kind) ? kind : eType.None));
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(10).Height(10);
        plate_ = Plate(all, nameof(plate_), "pill").At(Alignment.MiddleCenter, 0, 0, 100, Height).Rect;
        enchantDescText_ = Words(plate_.SceneObject, nameof(enchantDescText_), 15).Unbounded();
        return look;
    }

    protected override void OnDisabled()
    {
        if (bar != null && bar.Word == this) bar.Word = null;
        bar = null;
    }

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        bool isThere = bar != null && bar.IsActiveAndEnabled && bar.Word == this;
        plate_.Show(isThere);
        if (isThere) SceneObject.Rect.AnchoredPosition = Vector2.Round(bar!.Top + new Vector2(0, Height / 2));
    }

    private IEnumerator Move(eType kind)
    {
        var plotter = BattleStateMessagePlotter.instance!;
        var (duration, x, y) = (plotter.GetDuration(kind), plotter.GetAnimationCurveX(kind), plotter.GetAnimationCurveY(kind));
        var start = plotter.GetRandomPos().AsVector2() * StartSpread;
        float side = kind == eType.StatusSector && Dice.Range(0, 2) == 0 ? -1 : 1;
        yield return During(duration, t => plate_.AnchoredPosition =
            start + new Vector2(side * (x?.Evaluate(t * duration) ?? 0), y?.Evaluate(t * duration) ?? 0) * fixedMoveValue_);
        yield return null;
        Qel.PoolSystem.At().Push(this);
    }
}
