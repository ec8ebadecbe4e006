using Host;
using Qel.Helpers;
using static GlintManager.eEffectTag;
using static Host.Alignment;
using static HudLooks;

/// <summary>How far a chain of skills has come, its bonus, and how long the next skill may take.</summary>
[Template("uis/kor/battle/battleskillchain")]
public partial class uBattleChain : QelScenelet, ILook
{
    // The bar blinks while so many seconds are left, so often a second.
    private const float HurryTime = 1.5f, BlinkSpeed = 4;
    private const int NextText = 60199900;

    private const float JumpTime = 0.22f, JumpSize = 1.7f;

    // Seconds in which nobody could still go on with the chain: it is shown as over.
    private const float TooShort = 0.4f;

    private const float RightEdge = 132;

    [Set] private UIProgressbar progressBar_ = null!;
    [Set] private QelText count_ = null!, powerUpText_ = null!, next_ = null!;
    [Set] private SceneObject changeObj_ = null!, powerUpObj_ = null!;
    [Set] private CanvasGroup group_ = null!;

    private readonly HudEffect[] showEffectList_ = [new(BattleSkillChain1), new(BattleSkillChain2), new(BattleSkillChain3)];

    // How far it has come since it was last seen.
    private int gained;

    private bool isOver;

    /// <summary>How much of the picture it covers, from the left. Fights take place beside it.</summary>
    public static float Covers =>
        UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI) is { Chain: { IsActiveAndEnabled: true, isOver: false } }
            ? RightEdge / UIManager.ScreenWidth
            : 0;

    public void PlayChain(int skillHitIndex, int chainCount, bool isMax)
    {
        this.Show(true);
        isOver = false;
        if (chainCount == 1) SetFirstChain();
        else SetChain(skillHitIndex, chainCount);
        changeObj_.SetActive(chainCount > 1 && !isMax);
        progressBar_.Show(!isMax);
        StopAllTasks();
        if (!IsActiveAndEnabled) return;
        ShowNext(isMax ? 0 : chainCount + 1);
        float seconds = DesignConfig.GlobalPropertiesConfig.Config.battleChainProperties.skillChainInputTime_;
        StartTask(During(seconds, t => RunDown(seconds * (1 - t), seconds)));
        gained = chainCount;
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
        int gain = hit is null ? 0 : GainOf(hit, count);
        powerUpObj_.SetActive(gain > 0);
        powerUpText_.text = $"+{gain}%";
    }

    // In hundredths.
    private static int GainOf(SkillHitTable hit, int count) =>
        (int)MathF.Round(100 * MathF.Max(0, (count == 2 ? hit.ComboValue2 : hit.ComboValue3) - 1));

    // What the next ultimate of a hero who still stands would do more.
    private void ShowNext(int count)
    {
        int gain = 0;
        if (count > 0 && BattleHeroManager.instance is { } heroes)
            foreach (var hero in heroes.AliveObjects)
                if (hero.IsMyMainHero && hero.SkillManager.GetChangedUltimateSkill()?.SkillTable is { } skill
                    && SkillHelper.GetSkillHitTable(skill.SkillHit01) is { } hit)
                    gain = Math.Max(gain, GainOf(hit, count));
        next_.Show(gain > 0);
        next_.text = string.Format(NextText.zorSystemString(), gain);
    }

    private void RunDown(float left, float whole)
    {
        if (left <= TooShort && !isOver)
        {
            isOver = true;
            // The words on the buttons go with it.
            var chance = QelNotify.Battle.SkillChainChance.TempInstance;
            (chance.userId, chance.isForceDeActive) = (Qel.Logics.User.MyId, true);
            chance.BroadCast();
        }
        left = MathF.Max(0, left - TooShort);
        progressBar_.Value = left / (whole - TooShort);
        bool isLit = left > HurryTime || left * BlinkSpeed % 1 < 0.5f;
        progressBar_.SetProgressColor(left > HurryTime ? Theme.Gold : isLit ? Danger : Color.White);
    }

    // Whoever presents himself is seen without it.
    protected override void OnLateFrame()
    {
        bool isSeen = CutsceneCameraActorController.instance is not { BattleObject: not null };
        group_.Alpha = isSeen && !isOver ? 1 : 0;
        if (!isSeen || gained == 0) return;
        DeActiveEffect();
        showEffectList_[Math.Clamp(gained, 1, showEffectList_.Length) - 1].Play(count_.Transform);
        StartTask(During(JumpTime, t => count_.Transform.LocalScale = new(Ease.Evaluate(EaseType.OutCubic, JumpSize, 1, t))));
        gained = 0;
    }

    public void DeActiveEffect()
    {
        foreach (var effect in showEffectList_) effect.Hide();
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(84).Height(116);
        group_ = all.AddComponent<CanvasGroup>();
        var plate = Node(all, "plate").At(MiddleCenter, 16, 0, 120, 150);
        var light = Looks.Icon(plate, "light", "particle/glow").At(UpperCenter, 0, -26, 170, 160);
        (light.Color, light.Additive) = (Color.Hex("FFA83A") with { A = 0.6f }, 1);
        Whole(plate, "medal", "medallion-gold").At(UpperCenter, 0, 0, 108, 108);
        count_ = Words(plate, nameof(count_), 68).Unbounded().At(UpperCenter, -2, 10, 90, 80);
        Looks.Edge(count_, 4);
        changeObj_ = Icon(plate, nameof(changeObj_), "fast").At(UpperRight, -2, 6, 24, 24).SceneObject;
        var ribbon = Whole(plate, "ribbon", "herald").At(UpperCenter, 0, 84, 128, 32).SceneObject;
        Words(ribbon, "chain", 18, caption: "uBattleChain.chain").At(UpperCenter, 0, 3, 84, 24);
        powerUpObj_ = Plate(plate, nameof(powerUpObj_), "glass").At(UpperLeft, 88, 56, 74, 26).SceneObject;
        Icon(powerUpObj_, "icon", "sword").At(MiddleLeft, 5, 0, 20, 20);
        powerUpText_ = Words(powerUpObj_, nameof(powerUpText_), 18, Theme.Gold, MiddleLeft).At(MiddleLeft, 28, 0, 46, 24);
        progressBar_ = Gauge(plate, nameof(progressBar_), Theme.Gold).At(UpperCenter, 0, 117, 104, 12);
        next_ = Words(plate, nameof(next_), 17, Theme.Gold).At(UpperCenter, 0, 130, 118, 22);
        return look;
    }

    protected override void OnDisabled() => DeActiveEffect();
}
