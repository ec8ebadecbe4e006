using System.Collections;
using BattleSystem;
using BattleSystem.Servers;
using Qel.Shared;

namespace Qel.View.Action;

/// <summary>Base of the views that hold a battle: they own its game and its server, and let the events through in every frame.</summary>
public abstract class BattleViewAction(ViewSystem viewSystem, eMainViewType viewType) : ViewAction(viewSystem, viewType)
{
    private const string GroundSkillPath = "skill/groundskillobject";

    public BattleGame? BattleGame { get; private set; }
    public GameServer? BattleServer { get; private set; }

    public void InitBattle<TGame, TServer>() where TGame : BattleGame, new() where TServer : GameServer, new()
    {
        BattleGame = gameObject!.GetOrAddComponent<TGame>();
        BattleServer = new TServer();
        BattleServer.Init(BattleGame);
        BattleGame.Play(isRestart: false);
    }

    public override void OnUpdate() => BattleServer?.Update();

    // What the units did in this frame takes effect in it, except in raids.
    public override void OnLateUpdate()
    {
        if (
            Logics.Dungeon.instance.BattleDungeonType
            is DungeonType.Raid
                or DungeonType.Guild_Raid
                or DungeonType.Raid_Solo
                or DungeonType.WorldRaid
        )
            return;
        if (BattleGame != null && BattleGame.IsBattleProcessAction) BattleServer?.Update();
    }

    public override void OnExit() { }
    public override void OnComplete() { }

    /// <summary>Comes to all views of the scene, also to those that were never entered.</summary>
    public override void OnDestroy()
    {
        BattleServer?.Destroy();
        if (BattleGame != null) BattleGame.Destroy();
        (BattleServer, BattleGame) = (null, null);
    }

    /// <summary>Makes in advance what comes and goes all the time.</summary>
    public virtual void ResourcesLoad()
    {
        var pool = PoolSystem.At();
        pool.Regist(UIPrefabPath.GetPrefabPath<uHPBar>(), 20);
        pool.Regist(UIPrefabPath.GetPrefabPath<uDamage>(), 30);
        pool.Regist(UIPrefabPath.GetPrefabPath<uBattleSkillDesc>(), 3);
        pool.Regist(UIPrefabPath.GetPrefabPath<uBattleUltimateSkillTitle>(), 3);
        pool.Regist(UIPrefabPath.GetPrefabPath<uBattleEnchantDesc>(), 3);
        pool.Regist(GroundSkillPath, 3);
    }

    /// <summary>Adds a unit's model; with a list, also what it turns into, and whom it summons to that list. False for a unit that doesn't
    /// exist.</summary>
    public static bool AddCharacterAssetToBatch(QelResources.Batch batch, int unitIndex, List<int>? summons)
    {
        if (unitIndex <= 0 || UnitTable.GetData(unitIndex) is not { } unit || unit.Index != unitIndex) return false;
        var skin = UnitSkinTable.GetData(unit.Skin);
        if (skin.Index != unit.Skin || ResourcesManager.GetCharacterResourcePath(skin.Model) is not { Length: > 0 } path) return false;
        batch.AddAsset(path, false);
        if (summons != null) Logics.Skill.AddSummonListForLoad(unit, batch, summons);
        return true;
    }

    /// <summary>A batch with the level and the layout of parties in it.</summary>
    protected QelResources.Batch CreateLevelBatch()
    {
        var batch = qelResource.CreateBatch();
        batch.AddAsset(Logics.Battle.instance.GetEventDataPath(), false);
        batch.AddAsset(Helpers.BattleHelper.GetPositionPresetPath(), false);
        return batch;
    }

    /// <summary>Loads a batch and the place side by side, then the windows.</summary>
    protected IEnumerator Load(QelResources.Batch batch, object? data, params eUIType[] windows)
    {
        var loads = QelAsync.Pop(1 + windows.Length);
        batch.ExcuteAsync(loads[0]);
        if (data is DesignConfig.GlobalPropertiesConfig.BattleLoadInfo { battleMap: { } map })
            yield return LoadSceneAsset(BattlePlaces.Define(map), false);
        for (int i = 0; i < windows.Length; i++) UIManager.OpenUI(windows[i], loads[1 + i]);
        ResourcesLoad();
        while (!QelAsync.IsCompleteAll(loads)) yield return null;
        QelAsync.PushAll(loads);
        if (windows.Contains(eUIType.battle_SkillTooltip)) UIManager.HideUI(eUIType.battle_SkillTooltip);
    }

    protected static void ResetTouches()
    {
        if (QelTouchComponent.instance != null) QelTouchComponent.instance.Initialize();
    }

    /// <summary>Until the battle has come so far, or has been given up.</summary>
    protected IEnumerator WaitForStep(int step)
    {
        while (BattleGame != null && !BattleGame.Machine.IsInAction(step) && BattleGame is not StageBattleGame { IsAbandoned: true })
            yield return null;
    }
}
