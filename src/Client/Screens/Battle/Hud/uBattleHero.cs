using Host;
using Qel.Events.ActiveSkill;
using Qel.Shared;
using QelNotify.Battle;
using SkillSystem;

/// <summary>The panel of one of the player's heroes. Taps only ask the battle; what it then does comes back as messages.</summary>
[Template("uis/kor/battle/battle_hero")]
public partial class uBattleHero : QelUIScenelet
{
    public const float Width = 242, Height = 128, Gap = 4;

    /// <summary>The ultimate's button; the active skills follow it.</summary>
    private const int Ultimate = 0;

    private long heroId_;
    private bool isUsingUltimateSkill_, isPlayingUltimateCutScene_, isLockAll_, isGlobalCooltimePlay_, isHideUI_;
    private int lockCount_;

    public long HeroId => heroId_;

    private BattleHero? Unit => BattleHeroManager.instance == null ? null : BattleHeroManager.instance.GetHero(heroId_);

    public void SetHeroInfo(long heroId)
    {
        if (BattleHeroManager.instance!.GetHero(heroId) is { } hero) SetBaseInfo(hero);
        else QelDebug.LogError($"[QEL] : uBattleHero : SetHeroInfo : Not found hero : {heroId}");
    }

    public void SetBaseInfo(BattleHero hero)
    {
        heroId_ = hero.HeroId;
        this.Show(true);
        heroIcon_.ShowPicture(HudPictures.Portrait(hero.Hero.SkinTable!.Icon));
        heroName_.SetLevelString(hero.GetName());
        battleType_.Sprite = CommonSprites.GetCardBattleType(hero.BattleType);
        ClearSkills();
        SetSkillLock(hero);
        progressBarUltimate_.Show(hero.UnitTable!.UltimateSkill != -1);
        Reset(isRevival: false);
        UpdateUltimateGuageProgress(hero.SP, isImmediate: true);
    }

    public void OnClickUltimateSkill() => Tap(Ultimate);
    public void OnClickActiveSkill() => Tap(1);
    public void OnClickActiveSkill2() => Tap(2);

    public static int GetSkillIndex(ZORBattleObject? unit, int buttonIndex) => unit == null || unit.UnitTable is not { } row ? 0
        : buttonIndex switch { Ultimate => row.UltimateSkill, 1 => row.ActSkill, 2 => row.ActSkill2, _ => 0 };

    public static SkillData? GetSkillData(ZORBattleObject unit, int skillIndex) =>
        unit.SkillManager.CheckChangeSkill(unit.SkillManager.GetSkillData(skillIndex));

    public static bool IsReadyActiveSkill(ZORBattleObject? unit, int buttonIndex) =>
        GetSkillIndex(unit, buttonIndex) is > 0 and var index
        && GetSkillData(unit!, index) is { IsValid: true } skill
        && skill.IsReadySkill();

    protected override void OnCreated()
    {
        Action[] taps = [OnClickUltimateSkill, OnClickActiveSkill, OnClickActiveSkill2];
        foreach (var (index, button) in buttons_.Index()) (button.Clicked, button.Held) = (taps[index], held => ShowTooltip(index, held));

        Listen<SetLockHeroesUI>(m => Change(ref isLockAll_, m.isLock));
        Listen<UltimateCutscene>(m => Change(ref isPlayingUltimateCutScene_, m.isCutScene));
        Listen<BattleHideUI>(OnHideUI);
        Listen<ActiveSkillEvent>(OnActiveSkillEvent);
        Listen<SkillChainChance>(OnSkillChainChance);
        Listen<BattleEvent>(OnBattleEvent);
        ListenToOwn<LockUIForUsingSkill>(
            static m => m.heroId_,
            m => Change(ref isLockAll_, (lockCount_ = Math.Max(0, lockCount_ + (m.isLock_ ? 1 : -1))) > 0)
        );
        ListenToOwn<SkillHitPointEnd>(
            static m => m.HeroId,
            m => Change(ref isUsingUltimateSkill_, isUsingUltimateSkill_ && !m.IsUltimateSkill)
        );
        ListenToOwn<SkillGlobalCooltime>(static m => m.heroId, m => Change(ref isGlobalCooltimePlay_, m.leftTime > 0));
        ListenToOwn<UltimateSkill>(static m => m.HeroId, _ => OnUltimateSkill());
        ListenToOwn<UpdateSP>(static m => m.heroId, m => UpdateUltimateGuageProgress(m.value, m.immediate));
        ListenToOwn<SkillReserve>(static m => m.heroId, _ => SetReserveSkillEffect());
        ListenToOwn<DeadCharacter>(static m => m.heroId, _ => OnDead());
        ListenToOwn<RevivalCharacter>(static m => m.heroId, _ => Reset(isRevival: true));
    }

    protected override void OnFrame()
    {
        MoveUltimateGauge();
        MoveHpBar();
        DrainLost();
        ShowHurt();
        ShowLossOfCharge();
        ShowReadiness();
        CallForClicks();
    }

    protected override void OnEnabled() => SetReserveSkillEffect();
    protected override void OnDisabled() => AllEffectDeactive();

    private void ListenToOwn<T>(Func<T, long> hero, Action<T> handler) where T : IAnnouncement<T> => Listen<T>(message =>
    {
        if (hero(message) == heroId_) handler(message);
    });

    private static SkillData? SkillOf(ZORBattleObject unit, int button) =>
        button == Ultimate ? unit.SkillManager.UltimateSkill : unit.SkillManager.GetActiveSkillDataOfSkillPos(button - 1);

    private void SetSkillLock(BattleHero hero)
    {
        var dungeon = Qel.Logics.Dungeon.instance;
        bool forbidsUltimates = dungeon.BattleDungeonType == DungeonType.Infinity
            && DungeonEntryRegulationTable.table_.FindData(dungeon.BattleDungeonIndex) is { SkillRestriction: true };
        foreach (var (index, button) in buttons_.Index())
        {
            var skill = SkillOf(hero, index);
            button.Show(skill is { SkillIndex: > 0 });
            if (skill?.SkillTable is null) continue;
            if (index == Ultimate && forbidsUltimates) skill.Enabled = false;
            button.SetIcon(skill.SkillTable);
            button.IsLocked = !skill.Enabled;
        }
    }

    private void Tap(int button)
    {
        if (BattleContents.RefusesInput() || Unit is not { } hero || SkillOf(hero, button) is not { } skill) return;
        if (!skill.Enabled)
            uUnlockSkillTooltip.Show(hero, skill.SkillIndex);
        else if (button != Ultimate)
            ActiveSkillEvent.OnClickActiveSkill(hero.GetLayer(), heroId_, (hero.SkillManager.CheckChangeSkill(skill) ?? skill).SkillIndex);
        else
        {
            (ClickUltimateSkill.TempInstance.heroId, ClickUltimateSkill.TempInstance.isManualControl) = (heroId_, true);
            ClickUltimateSkill.TempInstance.BroadCast();
        }
    }

    private void ShowTooltip(int button, bool shown)
    {
        if (UIManager.GetUI<uBattleSkillTooltip>(eUIType.battle_SkillTooltip) is not { } tooltip) return;
        if (!shown) UIManager.HideUI(eUIType.battle_SkillTooltip);
        else if (Unit is { } hero && GetSkillIndex(hero, button) is > 0 and var own && GetSkillData(hero, own) is { } skill)
        {
            UIManager.ShowUI(eUIType.battle_SkillTooltip);
            tooltip.ShowSkillTooltip(hero, skill.SkillIndex, Math.Max(1, hero.GetSkillLevel(own)));
        }
    }

    private void Change(ref bool flag, bool value)
    {
        flag = value;
        SetSkillButtonState();
    }

    private void SetSkillButtonState()
    {
        if (isLockAll_) return;
        buttons_[Ultimate].Interactable = !isUsingUltimateSkill_;
        if (isUsingUltimateSkill_ || isPlayingUltimateCutScene_ || isGlobalCooltimePlay_) return;
        for (int i = 1; i < buttons_.Length; i++) buttons_[i].Interactable = buttons_[i].IsReady;
    }

    private void OnDead()
    {
        ClearSkills();
        OnDeadHpBar();
    }

    private void Reset(bool isRevival)
    {
        InitHpBar(isRevival);
        lockCount_ = 0;
        isUsingUltimateSkill_ = isPlayingUltimateCutScene_ = isLockAll_ = false;
        // A new battle drops the shared cool-down without a last message.
        isGlobalCooltimePlay_ = Unit is { SkillManager.PlayGlobalCooltime: true };
        for (int i = 1; isRevival && i < buttons_.Length; i++)
            if (!buttons_[i].IsLocked && IsReadyActiveSkill(Unit, i)) buttons_[i].SetReady(true);
        SetSkillButtonState();
        SetReserveSkillEffect();
    }
}
