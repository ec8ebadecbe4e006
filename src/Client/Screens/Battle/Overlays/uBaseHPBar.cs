using BattleSystem.Conditions.Actor;
using Host;
using Qel.Shared;
using QelNotify.Battle;
using static HudLooks;

/// <summary>What the bars of units and of bosses have in common. Lengths go from 0 to 1.</summary>
public class uBaseHPBar : QelScenelet
{
    // What is lost flashes, stands for a moment, and then drains.
    private const float TrailTime = 0.9f, TrailDelay = 0.35f, FlashTime = 0.3f;

    [Set] protected UIProgressbar progressHPBar_ = null!, progressDamageBar_ = null!, progressHpKeepBar_ = null!;
    [Set] protected UIProgressbar progressSheildBar_ = null!;
    [Set] private List<uHPBar_CCIcon> iconList_ = [];

    protected ZORBattleObject? anchoredObject_;
    protected readonly ProgressAni damageAni_ = new();
    private readonly List<IActorSkillInfo> conditionList_ = [];

    private StepTask? flash;

    public float Value => progressHPBar_.Value;
    protected virtual Color TrailColor => Trail;
    protected bool HasIcons => conditionList_.Count > 0;

    /// <summary>The bar jumps, and a trail follows it.</summary>
    public virtual void SetHPProgressBar(float value) => Move(value, isLost: true);

    /// <param name="isLost">Not when only a shield or a poison has changed how much of the bar the same health takes up.</param>
    protected void Move(float value, bool isLost)
    {
        value = MathF.Max(0, value);
        if (value == progressHPBar_.Value) return;
        bool drains = isLost || progressDamageBar_.Value > progressHPBar_.Value;
        progressHPBar_.Value = value;
        if (!drains)
        {
            damageAni_.SetValue(value);
            return;
        }
        damageAni_.SetValue(progressDamageBar_.Value, value, TrailTime, null, TrailDelay);
        EndFlash();
        flash = IsActiveAndEnabled ? StartTask(During(FlashTime, ShowFlash)) : null;
    }

    protected void EndFlash()
    {
        if (flash is not null) StopTask(flash);
        flash = null;
    }

    private void ShowFlash(float share) => progressDamageBar_.SetProgressColor(Color.Lerp(Color.White, TrailColor, share * share));

    public void SetSheildProgressBar(float value) => progressSheildBar_.Value = value;
    public void SetHpKeepProgressBar(float value) => progressHpKeepBar_.Value = value;
    public void SetActiveHpKeepProgressBar(bool isActive) => progressHpKeepBar_.Show(isActive);

    /// <summary>The icon that stands for an effect; none for one that isn't shown.</summary>
    public static ImageFont FontOf(IActorSkillInfo effect) =>
        SkillResultTable.table_.FindData(effect.SkillHitTable.AddSkillResult1)?.eImageFont ?? ImageFont.None;

    protected override void OnEnabled() => progressDamageBar_.Value = progressHPBar_.Value;

    protected void Anchor(ZORBattleObject? unit, float length)
    {
        anchoredObject_ = unit;
        conditionList_.Clear();
        LayOutIcons();
        damageAni_.Init(progressDamageBar_);
        SetAll(length);
        SetActiveHpKeepProgressBar(false);
    }

    protected void SetAll(float length)
    {
        progressHPBar_.Value = progressSheildBar_.Value = length;
        damageAni_.SetValue(length);
    }

    protected void OnSkillAffectNotify(SkillAffectNotify message)
    {
        if (message.agent != anchoredObject_ || message.skillAffect is not { } effect || FontOf(effect) == ImageFont.None) return;
        if (message.state == SkillAffectNotify.eState.change)
        {
            if (conditionList_.IndexOf(effect) is >= 0 and var place && place < iconList_.Count) iconList_[place].SetTextScale();
            return;
        }
        if (message.state == SkillAffectNotify.eState.add) conditionList_.Add(effect);
        else conditionList_.Remove(effect);
        LayOutIcons();
    }

    /// <param name="between">Adds the lengths that lie behind the health and before the trail.</param>
    protected void DesignBars(SceneObject groove, Action? between = null)
    {
        progressSheildBar_ = Bar(groove, nameof(progressSheildBar_), Shield);
        progressDamageBar_ = Bar(groove, nameof(progressDamageBar_), Trail);
        between?.Invoke();
        progressHPBar_ = Bar(groove, nameof(progressHPBar_), Danger);
        progressHpKeepBar_ = Bar(groove, nameof(progressHpKeepBar_), Theme.Muted);
    }

    /// <summary>Icons in lines, from the lower left corner of their grid upwards.</summary>
    protected void DesignIcons(SceneObject grid, int count, int inLine, float size)
    {
        for (int i = 0; i < count; i++)
            iconList_.Add(
                Part<uHPBar_CCIcon>(
                    Node(grid, (i + 1).ToString()).At(Alignment.LowerLeft, i % inLine * size, i / inLine * size, size, size).Hidden()
                )
            );
    }

    private void LayOutIcons()
    {
        for (int i = 0; i < iconList_.Count; i++)
        {
            if (i < conditionList_.Count) iconList_[i].Reset(conditionList_[i]);
            else iconList_[i].DeActive();
        }
    }
}
