using BattleSystem.Conditions.Actor;
using Host;
using Qel.Shared;
using static HudLooks;

/// <summary>One condition of a unit, with the number of its stacks. It blinks before it ends.</summary>
public class uHPBar_CCIcon : Component, ILook
{
    private const float slowBlinkStartTime_ = 4, fastBlinkStartTime_ = 2, SlowBlinks = 1, FastBlinks = 3, PopTime = 0.2f;

    [Set] private Image icon_ = null!;
    [Set] private QelText overlapCount_ = null!;
    [Set] private SceneObject iconFrame_ = null!;

    private readonly HudEffect frameEffect_ = new(GlintManager.eEffectTag.BattleBuffFrame);
    private IActorSkillInfo? skillAffect_;
    private StepTask? task_;

    public void Reset(IActorSkillInfo skillAffect)
    {
        if (skillAffect.ConditionEntity is null)
        {
            DeActive();
            return;
        }
        skillAffect_ = skillAffect;
        this.Show(true);
        (icon_.Sprite, icon_.Color) = (BattleSprites.GetBuffDebuffIcon(uBaseHPBar.FontOf(skillAffect)), Color.White);
        ShowCount();
        bool staysOn = skillAffect.SkillHitTable.eBuffType is BuffType.Buff_RemoveImmune or BuffType.Debuff_RemoveImmune;
        iconFrame_.SetActive(staysOn);
        frameEffect_.Show(Transform, staysOn);
    }

    public void DeActive()
    {
        skillAffect_ = null;
        frameEffect_.Hide();
        this.Show(false);
    }

    /// <summary>The condition has come again: it no longer blinks, and the number pops.</summary>
    public void SetTextScale()
    {
        icon_.Color = Color.White;
        ShowCount();
        if (IsActiveAndEnabled) task_ = StartTask(During(PopTime, t => overlapCount_.Transform.LocalScale = new(2 - MathF.Pow(t, 5))));
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        icon_ = Icon(all, nameof(icon_));
        iconFrame_ = Icon(all, nameof(iconFrame_), "lock").At(Alignment.UpperLeft, -3, -3, 12, 12).SceneObject;
        overlapCount_ = Words(all, nameof(overlapCount_), 13).Unbounded().At(Alignment.LowerLeft, -1, -3, 14, 16);
        return look;
    }

    protected override void OnFrame()
    {
        if (skillAffect_?.ConditionEntity is not { LifeTime: var left }) DeActive();
        else if (left is > 0 and <= slowBlinkStartTime_)
            icon_.Color = Color.White with
            {
                A = 0.65f + 0.35f * MathF.Cos(left * MathF.Tau * (left > fastBlinkStartTime_ ? SlowBlinks : FastBlinks)),
            };
    }

    // A single stack needs no number on so small a picture.
    private void ShowCount()
    {
        StopTask(task_);
        overlapCount_.Transform.LocalScale = new(1);
        overlapCount_.text = skillAffect_?.ConditionEntity is { EnterCount: > 1 and var count } ? count.ToString() : "";
    }
}
