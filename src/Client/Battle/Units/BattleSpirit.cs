using System.Numerics;
using BattleSystem;
using BattleSystem.Actions.Actor;
using Qel;
using Qel.Events.ActiveSkill;
using Qel.Shared;
using QelMessenger;
using SkillSystem;
using Team = BattleSystem.BattleActor.Team;

/// <summary>The companion behind the party. Nobody attacks it, and each use of its skill costs essence.</summary>
public class BattleSpirit : ZORBattleObject
{
    public int SpiritPos { get; set; }
    public int SpiritUnit { get; set; } = -1;
    public Qel.Objects.Spirit Spirit { get; set; } = null!;
    public long SpiritId { get => HeroId; set => HeroId = value; }

    public bool IsMySpirit => Spirits.GetSpirit(SpiritId) != null;

    private static Qel.Logics.Spirit Spirits => Qel.Logics.Spirit.instance;

    public void SetSpirit(Qel.Objects.Spirit spirit, int slot)
    {
        Spirit = spirit;
        SpiritId = spirit.SpiritId;
        SpiritPos = slot;
        SpiritUnit = spirit.SpiritUnit;
        FormationType = BattleArrayLine.Front;
        BattleStatus.InitHeroStatus(this, spirit.StatusCalculator);
    }

    public override int GetEvolve() => Spirit.Evolve;
    public override int GetLevel() => Spirit.Level;
    public override int GetSkillLevel(int skillIndex) => Spirit.GetSkill(skillIndex)?.Level ?? 1;
    public override Team GetTeam() => Team.Hero;
    public override void CreateHpBar() { }
    public override void OnReadyBattle(bool isRevival) => BattleSpiritManager.instance!.OnAlive(this, isRevival);

    public override void SetTeam(Team team)
    {
        base.SetTeam(team);
        if (IsMySpirit) ActionUtil.RecoveryDarkEffect(this);
    }

    public override void CreateBattleActor()
    {
        if (BattleActor != null) return;
        BattleActor = SceneObject.AddComponent<BattleActorForSpirit>();
        BattleActor.Param.SetTeam(Team.Spirit);
    }

    public override void OnSpawnObject(Vector3 position, Quaternion rotation)
    {
        base.OnSpawnObject(position, rotation);
        if (IsMySpirit) ActionUtil.RecoveryDarkEffect(this);
        BattleStatus.SetHpByForce(Math.Max(MaxHP, 1));
        OnReadyBattle(false);
        SetDefaultAttackRange();
        if (QelDebug.Tracing)
            QelDebug.LogWarning($"BattleSpirit Spawn Layer: [{eLayer.Spirit}], SpawnSpirit: [{GetName().zorLevelString()}]");
        this.SetLayerRecursively((int)eLayer.Spirit);
    }

    public override void InitAutoSkill()
    {
        bool auto =
            BattleGame.Instance != null && BattleGame.Instance.SkillSystem.IsAutoSpiritSkill && Spirits.CheckSkillUsePossible(SpiritId);
        SkillManager.OnToggleAutoSkill(auto ? SkillAutoLevel.Full : SkillAutoLevel.None);
    }

    public override bool ExecuteActiveSkill(int skillIndex, bool isManualControl)
    {
        if (!Spirits.CheckSkillUsePossible(SpiritId) || SkillTable.table_.FindData(skillIndex) is not { } skill) return false;
        SetAttackRange(HeroHelper.GetSkillRange(skill, FormationType, UnitTable!));
        return base.ExecuteActiveSkill(skillIndex, isManualControl);
    }

    /// <summary>Pays for one use, and notes it for the battle's end.</summary>
    public void SkillItemUpdate()
    {
        if (Spirits.GetSpiritSkillCostTable(Spirit.Evolve, Spirit.Level) is not { } cost) return;
        int essence = Qel.Consts.SpiritConst.EssenceItemIndex;
        BattleSpiritManager.instance!.SetSkillUseLog(new()
        {
            SpiritId = SpiritId,
            SkillId = SkillManager.GetActiveSkillDataOfSkillPos(0)?.SkillIndex ?? 0,
            UseTime = QelTime.InitStageTime - QelTime.StageTime,
            ItemId = essence,
            ItemCost = cost.Essence,
        });
        Qel.Logics.Item.instance.RemoveItem(essence, cost.Essence);
        InitAutoSkill();
    }

    protected override void OnCreated() => ActiveSkillEvent.Regist(OnActiveSkillEvent);

    protected override void OnDestroyed()
    {
        ActiveSkillEvent.UnRegist(OnActiveSkillEvent);
        base.OnDestroyed();
    }

    private void OnActiveSkillEvent(IMessenger message)
    {
        if (message is not ActiveSkillEvent news || news.Layer != GetLayer() || news.UniqueId != SpiritId || !IsActiveAndEnabled) return;
        if (news.EventType == ActiveSkillEventType.ExecuteActiveSkill) SkillItemUpdate();
        else if (news.EventType == ActiveSkillEventType.ClickActiveSkill) ExecuteActiveSkill(news.SkillIndex, false);
    }
}
