using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Battle;
using Step = BattleSystem.Actions.Game.IDs;

/// <summary>All that the player sees and touches over a fight.</summary>
[Template("uis/kor/battle/battleui"), Window(eUIType.battle_mainUI)]
public partial class uBattleMain : UIBase
{
    public enum eUIAnimationType { AllShow, AllHide, Max }

    private readonly List<uBattleHero> heroInfos_ = [];
    private uBattleSpirit? battleSpirit_;
    private uBattleStageProgress? stageProgress_;
    private uBossHPBar? bossHPBar_;
    private uBattleUltimateSkillIllustration? ultimateSkillIllustration_;
    private uBattleChain? battleChain_;
    private uBattleWorldRaid? battleWorldRaid_;
    private bool isHideUI_;

    public uBattleMain() => layer_ = eUILayer.layer1;

    /// <summary>The player has hidden the screen himself.</summary>
    public bool IsHideUI => isHideUI_;
    public uBattleStageTimer StageTimer => stageTimer_;

    public uBossHPBar BossHPBar => Panel(ref bossHPBar_, top_);
    public uBattleStageProgress StageProgress => Panel(ref stageProgress_, progressPos_);
    public uBattleChain BattleChain => Panel(ref battleChain_, leftBottom_);

    /// <summary>None before the first chain.</summary>
    internal uBattleChain? Chain => battleChain_;

    public uBattleUltimateSkillIllustration UltimateSkillIllustration => Panel(ref ultimateSkillIllustration_, ultimateSkillEventTrans_);

    public uBattleWorldRaid BattleWorldRaid
    {
        get
        {
            if (battleWorldRaid_ == null) Panel(ref battleWorldRaid_, panels_.Transform).SceneObject.Rect.Fill();
            return battleWorldRaid_!;
        }
    }

    private static DungeonType Content => Dungeon.instance.BattleDungeonType;
    private static DungeonTable? Stage => DungeonTable.table_.FindData(Dungeon.instance.BattleDungeonIndex);
    private static DesignConfig.BattleSkillConfig Skills => DesignConfig.BattleSkillConfig.Config;

    public override IEnumerator OnCreateUI(object? param)
    {
        Listen<UltimateSkill>(OnUltimateSkill);
        Listen<UltimateSkill_Illustration>(OnUltimateSkillIllustration);
        Listen<UltimateCutscene>(message => ShowPanels(!message.isCutScene || !SkillSystem.SkillSystem.ShowsCutScenes));
        Listen<SkillBegun>(OnSkillBegun);
        Listen<PlayBattleUIAnimation>(message => PlayAnimation(message.Type));
        Listen<ShowBuffDefaultButton>(message => buffInfoShowButton_.SetActive(message.isShow));
        Listen<SkillChainUI>(OnSkillChain);
        Listen<SetDungeonCamera>(_ => ShowViewNumber());
        SetBattleHideUIEvent(false, false);
        SetStageName();
        cameraButton_.Show(!BattleContents.HasFixedView(Content));
        stageTimer_.Init();
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        bool timed = BattleContents.ShowsTime(Content);
        roundTimeText_.Enabled = timed;
        clock_.SetActive(timed);
        FitStagePlate();
        UltimateSkillIllustration.Clear();
        ShowPanels(true);
        FitMenu();
        ownSkills_.Clear();
        foesSkills_.Clear();
        PlaceStrips();
        ShowViewNumber();
    }

    public override void OnHideUI()
    {
        ShowPanels(false);
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        if (BattleSystem.BattleGame.Instance is { IsBattleResultAction: false, Machine.Current.Id: var step }
            && (Content == DungeonType.GrandArena ? step == Step.GroupStart : step >= Step.RoundMove)) OnPause();
        return eUIBackProcess.done;
    }

    public void SetHeroesInfo()
    {
        foreach (var panel in heroInfos_) panel.Show(false);
        long[] heroes = [.. Qel.Logics.Party.instance.GetPartyHeroes(Content).Where(static id => id > 0).Take(heroInfoPos_.Count)];
        for (int i = 0; i < heroes.Length; i++)
        {
            if (i == heroInfos_.Count) heroInfos_.Add(HudLooks.Make<uBattleHero>(heroInfoPos_[i]));
            heroInfos_[i].Show(true);
            heroInfos_[i].SetHeroInfo(heroes[i]);
        }
    }

    public void SetSpiritInfo()
    {
        if (!BattleContents.IsStage(Content)) return;
        long spirit = Qel.Logics.Party.instance.GetPartySpirit(Content);
        bool hasOne = spirit > 0 && Qel.Logics.Spirit.instance.GetSpirit(spirit) is not null;
        PlaceParty(hasOne);
        if (hasOne) Panel(ref battleSpirit_, spiritPos_).SetInfo(spirit);
        else if (battleSpirit_ != null) battleSpirit_.Show(false);
    }

    public void SetStageProgress()
    {
        if (Stage is { } stage && BattleContents.IsStage(stage.eDungeonType)) StageProgress.InitProgress();
    }

    public void ShowWaitingImage(bool show) => waitingImage_.SetActive(show);
    public void ResetStageTimer() => stageTimer_.Init();

    public void SetStageName()
    {
        if (Stage is not { } stage) return;
        string name = stage.DungeonName.zorLevelString();
        if (Content == DungeonType.Normal)
        {
            string world = string.Format(LevelTexts.World.zorLevelString(), Utill.ConvertToRoman(Common.GetDungeonWorld(stage.Index)));
            name = $"{world} : <color=#F4E3A8>{Common.GetDungeonChapter(stage.Index)}-{Common.GetDungeonStage(stage.Index)}</color> {name}";
        }
        else if (stage.eDungeonType == DungeonType.GrandArena)
            name =
                $"{LevelTexts.GrandArena.zorLevelString()} {string.Format(Texts.Round.zorSystemString(), Arena.instance.CurrentRound + 1)}";
        stageName_.text = name;
        FitStagePlate();
    }

    /// <summary>Hides the screen for a while, or gives the player back what he had chosen.</summary>
    public void PlayAnimation(eUIAnimationType type)
    {
        if (type == eUIAnimationType.AllShow) SetBattleHideUIEvent(isHideUI_, isHideUI_);
        else SetBattleHideUIEvent(true, false);
    }

    public void SetBattleHideUIEvent(bool isHide, bool isHideTouch)
    {
        (hideUIGroup_.BlocksInput, hideUIGroup_.Alpha) = (!isHide, isHide ? 0 : 1);
        hideUIPanel_.SetActive(isHideTouch);
        BattleHideUI.TempInstance.isHideUI = isHide;
        BattleHideUI.TempInstance.BroadCast();
    }

    public void OnShowBossHPBar(float waitTime, float maxHpRate)
    {
        BossHPBar.Show(true);
        BossHPBar.Init(waitTime, hideUIGroup_.Alpha == 0, maxHpRate);
        BossHPBarShow.TempInstance.BroadCast();
    }

    public void OnHideBossHPBar()
    {
        if (bossHPBar_ != null) bossHPBar_.Show(false);
    }

    private static T Panel<T>(ref T? panel, Transform anchor) where T : Component
    {
        if (panel == null) panel = HudLooks.Make<T>(anchor);
        return panel;
    }

    private static BattleHero? OwnHero(long heroId) =>
        BattleHeroManager.instance is { } heroes && heroes.GetHero(heroId) is { } hero && hero.IsTeam(BattleSystem.BattleActor.Team.Hero)
            ? hero
            : null;

    private void OnUltimateSkill(UltimateSkill used)
    {
        if (!IsShow || OwnHero(used.HeroId) is not { } hero) return;
        PlaceUltimateBand();
        var skill = SkillTable.GetData(used.SkillIndex);
        int speech = BattleUtil.GetSkillDesc(skill, isUltimateSkill: true);
        if (speech > 0)
            uBattleUltimateSkillTitle.Show(
                ultimateSkillTitlePosition_,
                skill.SkillName,
                speech,
                isEnemy: false,
                hero.GetName().zorLevelString(),
                hero.Foresee(skill)
            );
        ownSkills_.Clear();
    }

    private void OnUltimateSkillIllustration(UltimateSkill_Illustration message)
    {
        if (!IsShow || OwnHero(message.heroId_) is not { } hero) return;
        PlaceUltimateBand();
        if (!Skills.skillIllustrationDirectionProperties.isDownGradeDirection_)
            UltimateSkillIllustration.Show(hero.HeroId);
        else if (hero is { SkinTable: { } skin } && hero.SkillManager.GetChangedUltimateSkill() is { Enabled: true, SkillTable: { } skill })
            ownSkills_.Show(skin.Icon, skill, hero);
    }

    private void OnSkillBegun(SkillBegun begun)
    {
        if (!IsShow || !Skills.activeSkillIllustrationProperties.useActiveSkillIllustration_) return;
        if (begun is not { skill: { } skill, caster: { } caster }) return;
        if (caster.IsTeam(BattleSystem.BattleActor.Team.Enemy)) foesSkills_.Show(begun.icon, skill, caster);
        else if (!Skills.skillIllustrationDirectionProperties.isDownGradeDirection_ && OwnHero(caster.HeroId) == caster)
            ownSkills_.Show(begun.icon, skill, caster);
    }

    private void OnSkillChain(SkillChainUI chain)
    {
        if (chain.userId != Qel.Logics.User.MyId) return;
        if (chain.isOn) BattleChain.PlayChain(chain.skillHitIndex, chain.count, chain.isMax);
        else BattleChain.StopChain();
    }
}
