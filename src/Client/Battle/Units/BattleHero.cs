using System.Numerics;
using BattleSystem;
using BattleSystem.Actions.Actor;
using Qel;
using Qel.Consts;
using Qel.Shared;
using QelMessenger;
using QelNotify.Battle;
using Rendering;
using SkillSystem;
using Team = BattleSystem.BattleActor.Team;

/// <summary>A hero of the player, or of somebody on his side.</summary>
public partial class BattleHero : ZORBattleObject
{
    /// <summary>Why the ring below a hero shows, as bits.</summary>
    [Flags]
    public enum eGridRingStatus { Normal = 0, ActiveReady = 1, UltimateReady = 2, All = ActiveReady | UltimateReady, Hide = 4 }

    private const int DuelSkillPointRate = 1461;
    private const int MazeHp = 0;

    private readonly GridRingEffect gridRingEffect_ = new();
    private eGridRingStatus gridRingStatus_;
    private eGridRingStatus? shownStatus;

    /// <summary>His slot in the party, from 0.</summary>
    public int HeroPos { get; set; }

    public int HeroUnit { get; set; } = -1;
    public Qel.Objects.Hero Hero { get; set; } = null!;

    private static bool MeetsHeroes => BattleMode.Type switch
    {
        DungeonType.PVP
        or DungeonType.Competition
        or DungeonType.DeathMatch
        or DungeonType.GrandArena
        or DungeonType.Friendly
        or DungeonType.GuildWar => true,
        DungeonType.Maze => Qel.Logics.Maze.instance.CurrentSpotType == SpotType.Player,
        _ => false,
    };

    /// <summary>In the maze wounds last from fight to fight.</summary>
    public static float SavedHpShare(long heroId) =>
        BattleMode.Type == DungeonType.Maze ? Qel.Logics.Maze.instance.GetHeroStatus(heroId, MazeHp) : 1;

    public void SetHero(Qel.Objects.Hero hero, int slot, BattleArrayLine line)
    {
        Hero = hero;
        HeroId = hero.HeroId;
        HeroUnit = hero.HeroUnit;
        FormationType = line;
        HeroPos = slot;
        BattleStatus.InitHeroStatus(this, hero.StatusCalculator);
        gridRingEffect_.DespawnAll(false);
    }

    public override int GetEvolve() => Hero.Evolve;
    public override int GetLevel() => Hero.Level;
    public override int GetAccumLevel() => Hero.GetAccumLevel();
    public override int GetRank() => Hero.Rank;
    public override Team GetTeam() => !HasActor ? Team.Hero : IsMindControlled ? Team.Enemy : BattleActor.Param.Team;

    public override void SetTeam(Team team)
    {
        base.SetTeam(team);
        shownStatus = null;
        if (IsMyMainHero) ActionUtil.RecoveryDarkEffect(this);
    }

    /// <summary>The three normal attacks have one level, kept with the first.</summary>
    public static int? OwnSkillLevel(Qel.Objects.Hero hero, int skillIndex) =>
        hero
            .Skills.Find(
                hero.UnitTable is { } unit && (skillIndex == unit.PasSkill02 || skillIndex == unit.PasSkill03)
                    ? unit.PasSkill01
                    : skillIndex
            )
            ?.Level;

    public override int GetSkillLevel(int skillIndex)
    {
        if (OwnSkillLevel(Hero, skillIndex) is { } own) return own;
        int ofFormation = Qel.Logics.BattleArray.instance.GetBattleArraySkillLevel(skillIndex);
        return ofFormation != 0 ? ofFormation : Qel.Logics.Mastery.instance.GetBattleSkillLevel();
    }

    public override void SetFixedTimeSCaleUpdaterLogic(FixedTimeScaleLogicChecker checker) =>
        checker.AddLogic(new AutoUltimateSkillChecker());

    public override void OnSpawnObject(Vector3 position, Quaternion rotation)
    {
        base.OnSpawnObject(position, rotation);
        FootPrintChecker.Follow(this);
        HP = BattleMode.Type == DungeonType.Maze ? (int)(MaxHP * SavedHpShare(HeroId)) : MaxHP;
        UpdateHPBar();
        OnReadyBattle(false);
        SetDefaultAttackRange();
        (gridRingStatus_, shownStatus) = (eGridRingStatus.Normal, null);
        SetGridRingStatus();
        this.SetLayerRecursively((int)eLayer.Hero);
        RefreshBuffInfo.TempInstance.BroadCast();
    }

    public override void OnReadyBattle(bool isRevival) => BattleHeroManager.instance!.OnAlive(this, isRevival);

    public override void Dying(bool isImmediate)
    {
        BattleHeroManager.instance!.OnDying(this, isImmediate);
        RefreshBuffInfo.TempInstance.BroadCast();
    }

    public override void DoneDead(bool isImmediate)
    {
        BattleHeroManager.instance!.OnDead(this);
        RefreshBuffInfo.TempInstance.BroadCast();
        base.DoneDead(isImmediate);
        gridRingEffect_.DespawnAll(true);
        ApplyDissolve(null, true);
    }

    public override void Revival(ZORBattleObject? caster)
    {
        int points = SP;
        SetRevivalState(true);
        base.Revival(caster);
        SetRevivalState(false);
        SP = points;
    }

    public override void InitAutoSkill() => SkillManager.OnToggleAutoSkill(
        IsMyMainHero && BattleGame.Instance != null ? BattleGame.Instance.SkillSystem.AutoLevel
        : IsTeam(Team.SubHero) ? SkillAutoLevel.Full
        : SkillAutoLevel.None);

    public override void OnAutoSkill(IMessenger message)
    {
        if (IsMyMainHero && message is AutoSkill auto) SkillManager.OnToggleAutoSkill(auto.Level);
    }

    public void SetReadyActiveSkill() => SkillManager.SetReadyActiverSkill();

    public override int UpdateSkillPoint(int point) =>
        base.UpdateSkillPoint(
            BattleMode.Type is DungeonType.PVP or DungeonType.Friendly ? (int)(point * Global.Value(DuelSkillPointRate)) : point
        );

    public int UpdateSkillPointImmediate(int point) => AddSkillPoints(point, immediate: true);

    public override bool CanExcuteUltimateSkill(bool isManualControl)
    {
        int opponents = MeetsHeroes
            ? BattlePVPHeroManager.instance!.GetAliveBattleObjectCount()
            : BattleMonsterManager.instance!.GetAliveBattleObjectCount();
        return opponents > 0 && BattleGame.Instance != null && !BattleGame.Instance.Machine.Tag.IsOn(BattleSystem.Tags.Game.IDs.BossSpawn)
            && base.CanExcuteUltimateSkill(isManualControl);
    }

    public override bool ExcuteUltimateSkill(bool isManualControl)
    {
        if (SkillManager.GetChangedUltimateSkill()?.SkillTable is not { } skill) return false;
        if (Flag.IsOn(eFlag.battle_HeroUI_Lock) || !base.ExcuteUltimateSkill(isManualControl)) return false;
        var game = BattleGame.Instance!;
        game.BattleInfo.PlayChainSkill(BattleActor, skill.Index);
        SkillManager.SetChainNumber(game.BattleInfo.GetChainSkillNumber(BattleActor));
        if (SkillSystem.SkillSystem.ShowsCutScenes) BattleActor.Sequence_BattleActorUseUltimateSkillEvent(skill);
        else BattleActor.Sequence_BattleActorSkillCasting(skill, true);
        if (IsMyHero) game.SkillSystem.OnAutoUltimateSkill();
        return true;
    }

    public override void StartUltimateSkill()
    {
        if (IsMyHero && SkillManager.GetChangedUltimateSkill() is { } skill)
            QelNotify.Battle.UltimateSkill.OnUltimateSkill(HeroId, skill.SkillIndex);
    }

    public override void OnUltimateSkillEventEnd()
    {
        if (CutsceneCameraActorController.instance != null) CutsceneCameraActorController.instance.Stop(this);
    }

    public void ShowGridRing(bool show) => gridRingEffect_.Show(show);

    public void SetGridRingStatus()
    {
        if (shownStatus == gridRingStatus_) return;
        shownStatus = gridRingStatus_;
        if (gridRingStatus_ <= eGridRingStatus.All)
        {
            gridRingEffect_.Change(ModelData, gridRingStatus_ switch
            {
                eGridRingStatus.Normal => GridRingEffect.Type.Normal,
                eGridRingStatus.ActiveReady => GridRingEffect.Type.Burst,
                _ => GridRingEffect.Type.Skill,
            });
        }
        ShowGridRing(gridRingStatus_ is > eGridRingStatus.Normal and <= eGridRingStatus.All);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsDead) return;
        SetRingBits(eGridRingStatus.UltimateReady, SP >= SkillConst.MaxSP);
        // A young hero has no active skill yet.
        SetRingBits(eGridRingStatus.ActiveReady, SkillManager.GetActiveSkillDataOfSkillPos(0)?.IsReadySkill() == true);
        SetGridRingStatus();
    }

    public void SetRingBits(eGridRingStatus bits, bool on) => gridRingStatus_ = on ? gridRingStatus_ | bits : gridRingStatus_ & ~bits;
}
