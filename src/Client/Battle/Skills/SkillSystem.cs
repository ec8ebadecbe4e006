/*
 * Keeps the battle-wide side of skills and the level of automatic play. A level arrives as a
 * toggle or set message, or from Refresh_AutoSkill, which announces it as a set message; both
 * handlers end in Apply, which switches the delay timers, stores the player's choice and tells the
 * listeners. The three timers space automatic skills and advance each frame, while areas advance
 * in the late frame. OnCreated registers the handlers before the first refresh, and OnDestroyed
 * takes them off again.
 */
using BattleSystem;
using DesignConfig;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using QelNotify.Battle;

namespace SkillSystem;

/// <summary>What the skills of a whole battle share: auras, areas, and how far and how closely in a row the player's heroes act by
/// themselves.</summary>
public partial class SkillSystem : QelScenelet
{
    private const string AutoLevelKey = "UseAutoSkill";

    /// <summary>Between two automatic ultimates when no cut scene has to be waited for.</summary>
    private const float ShortUltimateDelay = 0.1f;

    private readonly Timer autoUltimateComboDelayTime_ = new();
    private readonly Timer autoActiveComboDelayTime_ = new();
    private readonly Timer autoActive2ComboDelayTime_ = new();
    private bool isInit_;
    /// <summary>
    /// True only while DemandAutoLevel sends its message. Apply reads it to tell a demanded level
    /// from one the player chose.
    /// </summary>
    private bool isAnnouncing_;

    public AuraSkillSystem AuraSystem { get; } = new();
    public AreaSkillSystem AreaSystem { get; } = new();
    public IndicatorSystem IndicatorSystem { get; } = new();
    public SkillAutoLevel AutoLevel { get; private set; }

    /// <summary>
    /// These comparisons rely on the levels rising from None over Semi to Full: Semi plays active
    /// skills alone, Full the ultimate as well.
    /// </summary>
    public bool IsAutoUltimateSkill => AutoLevel > SkillAutoLevel.Semi;
    public bool IsAutoActiveSkill => AutoLevel > SkillAutoLevel.None;
    public bool IsAutoSpiritSkill => ContinuousBattle.instance.CheckAutoSpiritSkill();
    public bool IsReadyAutoUltimateSkill => autoUltimateComboDelayTime_.IsReady;

    public static GameOption Options => GameOptionManager.instance == null ? new() : GameOptionManager.instance.GameOption;

    /// <summary>The player's ultimates stop the battle for their cut scene.</summary>
    public static bool ShowsCutScenes => Options.ShowUltimateSkillEventInGame && !Qel.Flags.MultiplayGame.Instance.IsOn();

    public void OnAutoUltimateSkill() => autoUltimateComboDelayTime_.Reset();
    public bool IsReadyAutoActiveSkill(int position) => ActiveDelay(position).IsReady;
    public void OnAutoActiveSkill(int position) => ActiveDelay(position).Reset();

    /// <summary>
    /// Steps up one level and wraps from Full to None. It changes the level only; timers and
    /// storage follow in Apply.
    /// </summary>
    public SkillAutoLevel ToggleAutoSkill() => AutoLevel = AutoLevel < SkillAutoLevel.Full ? AutoLevel + 1 : SkillAutoLevel.None;

    public void OnRoundEnd() => AreaSystem.Clear();

    public void Reset()
    {
        // The aura system is initialised on the first reset only, and reset on every one.
        if (!isInit_)
        {
            isInit_ = true;
            AuraSystem.Init();
        }
        AuraSystem.Reset();
        AreaSystem.Clear();
    }

    /// <summary>Takes the level that this kind of battle demands, else the player's. A demanded level is not stored as his
    /// choice.</summary>
    public void Refresh_AutoSkill()
    {
        // The arms are tried in order, so an intro stays at None even during continuous battle. A
        // stored number out of range is clamped: -3 is read as 0.
        AutoLevel = Dungeon.instance.BattleDungeonType switch
        {
            DungeonType.Intro or DungeonType.Intro_Raid => SkillAutoLevel.None,
            DungeonType.PVP or DungeonType.GrandArena or DungeonType.WorldRaid or DungeonType.Friendly or DungeonType.GuildWar =>
                SkillAutoLevel.Full,
            _ when Qel.Flag.IsOn(eFlag.continuousBattle) => SkillAutoLevel.Full,
            _ => (SkillAutoLevel)Math.Clamp(QelPlayerPrefs.GetInt(AutoLevelKey, 0), 0, (int)SkillAutoLevel.Full),
        };
        SetUltimateComboDelayTime();
        autoActiveComboDelayTime_.SetTimer(GlobalPropertiesConfig.Config.autoBattleProperties.AutoActiveComboDelay);
        // Copies the first timer's time, so the line above has to come first.
        autoActive2ComboDelayTime_.SetTimer(autoActiveComboDelayTime_.Time);

        // The level is already set, but only the announcement makes Apply enable or disable the
        // timers.
        DemandAutoLevel(AutoLevel);
    }

    /// <summary>Sets a level without storing it as the player's choice.</summary>
    public void DemandAutoLevel(SkillAutoLevel level)
    {
        // The flag covers just this call, so the handler must run inside it; a message delivered
        // later would be stored as the player's choice.
        isAnnouncing_ = true;
        SetAutoSkill.OnSetAutoSkill(level);
        isAnnouncing_ = false;
    }

    public void SetUltimateComboDelayTime() =>
        autoUltimateComboDelayTime_.SetTimer(
            ShowsCutScenes ? GlobalPropertiesConfig.Config.battleChainProperties.autoUltimateChainWaitTime_ : ShortUltimateDelay
        );

    protected override void OnCreated()
    {
        base.OnCreated();
        QelNotify.Battle.ToggleAutoSkill.Regist(OnAutoSkillToggle);
        SetAutoSkill.Regist(OnSetAutoSkill);
        // The wait between ultimates depends on whether cut scenes are shown, so it is worked out
        // again when that option changes.
        UltimateShowCutScene.Regist(OnChangeGameOption);
        Refresh_AutoSkill();
    }

    // The delays run in real time, whatever the speed of the battle.
    protected override void OnFrame()
    {
        // The delays stand still without a battle and while a boss spawns, so no waiting time
        // passes then.
        if (BattleGame.Instance == null || BattleGame.Instance.Machine.Tag.IsOn(BattleSystem.Tags.Game.IDs.BossSpawn)) return;
        autoUltimateComboDelayTime_.Update(QelTime.UnscaledDeltaTime);
        autoActiveComboDelayTime_.Update(QelTime.UnscaledDeltaTime);
        autoActive2ComboDelayTime_.Update(QelTime.UnscaledDeltaTime);
    }

    /// <summary>
    /// Areas follow stage time, unlike the delays above.
    /// </summary>
    protected override void OnLateFrame() => AreaSystem.Update(QelTime.StageDeltaTime);

    protected override void OnDestroyed()
    {
        QelNotify.Battle.ToggleAutoSkill.UnRegist(OnAutoSkillToggle);
        SetAutoSkill.UnRegist(OnSetAutoSkill);
        UltimateShowCutScene.UnRegist(OnChangeGameOption);
        AuraSystem.Clear();
        AreaSystem.Clear();
        IndicatorSystem.Clear();
        base.OnDestroyed();
    }

    /// <summary>
    /// Position 0 has its own timer; every other position shares the second.
    /// </summary>
    private Timer ActiveDelay(int position) => position == 0 ? autoActiveComboDelayTime_ : autoActive2ComboDelayTime_;

    private void OnAutoSkillToggle(IMessenger message)
    {
        // The new level is written back into the message, so whoever sent it can read the result.
        if (message is QelNotify.Battle.ToggleAutoSkill toggle) Apply(toggle.Level = ToggleAutoSkill());
    }

    private void OnSetAutoSkill(IMessenger message)
    {
        if (message is SetAutoSkill set) Apply(set.SkillAutoType);
    }

    private void OnChangeGameOption(IMessenger message) => SetUltimateComboDelayTime();

    private void Apply(SkillAutoLevel level)
    {
        AutoLevel = level;
        autoUltimateComboDelayTime_.Enabled = IsAutoUltimateSkill;
        autoActiveComboDelayTime_.Enabled = autoActive2ComboDelayTime_.Enabled = IsAutoActiveSkill;
        // A level that a battle type demands is skipped here, so the player's own choice is still
        // there for the next ordinary battle.
        if (!isAnnouncing_) QelPlayerPrefs.SetInt(AutoLevelKey, (int)level);
        AutoSkill.OnAutoSkill(level);
    }
}
