using Host;
using static GlintManager.eEffectTag;
using static Host.Alignment;
using static HudLooks;

/// <summary>How far a chain of skills has come, its bonus, and how long the next skill may take.</summary>
[Template("uis/kor/battle/battleskillchain")]
public partial class uBattleChain : QelScenelet, ILook
{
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
        var look = Kit.Place().As(out SceneObject all).Width(260).Height(84);
        var ribbon = Ribbon(all, "ribbon", Night, Theme.Gold).SceneObject;
        count_ = Words(ribbon, nameof(count_), 56, Theme.Gold).Unbounded().At(MiddleLeft, 30, 6, 60, 60);
        Words(ribbon, "chain", 24, at: MiddleLeft, caption: "uBattleChain.chain").At(UpperLeft, 92, 8, 100, 30);
        changeObj_ = Icon(ribbon, nameof(changeObj_), "fast").At(UpperLeft, 186, 10, 26, 26).SceneObject;
        powerUpObj_ = Node(ribbon, nameof(powerUpObj_)).At(UpperLeft, 92, 38, 120, 24);
        Icon(powerUpObj_, "icon", "sword").At(MiddleLeft, 0, 0, 24, 24);
        powerUpText_ = Words(powerUpObj_, nameof(powerUpText_), 19, Theme.Gold, MiddleLeft).At(MiddleLeft, 28, 0, 90, 24);
        progressBar_ = Gauge(ribbon, nameof(progressBar_), Theme.Gold).At(LowerCenter, 0, 9, 170, 5);
        return look;
    }

    protected override void OnDisabled() => DeActiveEffect();
}
