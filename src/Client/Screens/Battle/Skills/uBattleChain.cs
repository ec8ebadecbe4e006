using Host;
using static GlintManager.eEffectTag;
using static Host.Alignment;
using static HudLooks;

/// <summary>How far a chain of skills has come, its bonus, and how long the next skill may take.</summary>
[Template("uis/kor/battle/battleskillchain")]
public partial class uBattleChain : QelScenelet, ILook
{
    private const float JumpTime = 0.22f, JumpSize = 1.7f;

    [Set] private UIProgressbar progressBar_ = null!;
    [Set] private QelText count_ = null!, powerUpText_ = null!;
    [Set] private SceneObject changeObj_ = null!, powerUpObj_ = null!;

    private readonly HudEffect[] showEffectList_ = [new(BattleSkillChain1), new(BattleSkillChain2), new(BattleSkillChain3)];

    public void PlayChain(int skillHitIndex, int chainCount, bool isMax)
    {
        this.Show(true);
        if (chainCount == 1) SetFirstChain();
        else SetChain(skillHitIndex, chainCount);
        changeObj_.SetActive(chainCount > 1 && !isMax);
        progressBar_.Show(!isMax);
        StopAllTasks();
        if (!IsActiveAndEnabled) return;
        StartTask(
            During(DesignConfig.GlobalPropertiesConfig.Config.battleChainProperties.skillChainInputTime_, t => progressBar_.Value = t)
        );
        DeActiveEffect();
        showEffectList_[Math.Clamp(chainCount, 1, showEffectList_.Length) - 1].Play(count_.Transform);
        StartTask(During(JumpTime, t => count_.Transform.LocalScale = new(Ease.Evaluate(EaseType.OutCubic, JumpSize, 1, t))));
    }

    public void StopChain() => this.Show(false);

    public void SetFirstChain()
    {
        count_.text = "1";
        powerUpObj_.SetActive(false);
    }

    public void SetChain(int skillHitIndex, int count)
    {
        count_.text = count.ToString();
        var hit = SkillHitTable.table_.FindData(skillHitIndex);
        if (hit is null) QelDebug.Log($"<color=red>SkillHitTable is null! [ skillHitIndex : {skillHitIndex} ]</color>");
        float bonus = hit is null ? 0 : count == 2 ? hit.ComboValue2 : hit.ComboValue3;
        powerUpObj_.SetActive(bonus > 0);
        powerUpText_.text = $"{(int)(bonus * 100)}%";
    }

    public void DeActiveEffect()
    {
        foreach (var effect in showEffectList_) effect.Hide();
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(84).Height(116);
        var night = Looks.Icon(all, "night", "particle/glow").At(MiddleCenter, 0, 0, 190, 210);
        (night.Color, night.PreserveAspect) = (Theme.Ink with { A = 0.9f }, false);
        var plate = Node(all, "plate").At(MiddleCenter, 0, 0, 84, 116);
        var light = Looks.Icon(plate, "light", "particle/glow").At(UpperCenter, 0, -28, 120, 110);
        (light.Color, light.Additive) = (Color.Hex("FF8A2A") with { A = 0.55f }, 1);
        count_ = Words(plate, nameof(count_), 60, Theme.Gold).Unbounded().At(UpperCenter, -2, -12, 70, 62);
        count_.Style = LetterStyle.BoldItalic;
        Looks.Edge(count_, 4);
        changeObj_ = Icon(plate, nameof(changeObj_), "fast").At(UpperRight, 6, 6, 18, 18).SceneObject;
        Words(plate, "chain", 20, caption: "uBattleChain.chain").At(UpperCenter, 0, 48, 84, 26).Style = LetterStyle.BoldItalic;
        powerUpObj_ = Node(plate, nameof(powerUpObj_)).At(UpperCenter, 0, 73, 72, 22);
        Icon(powerUpObj_, "icon", "sword").At(MiddleLeft, 0, 0, 20, 20);
        powerUpText_ = Words(powerUpObj_, nameof(powerUpText_), 17, Theme.Gold, MiddleLeft).At(MiddleLeft, 23, 0, 50, 22);
        progressBar_ = Gauge(plate, nameof(progressBar_), Theme.Gold).At(LowerCenter, 0, 10, 62, 5);
        return look;
    }

    protected override void OnDisabled() => DeActiveEffect();
}
