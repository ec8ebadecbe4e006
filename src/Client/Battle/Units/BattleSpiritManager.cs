using System.Collections;
using System.Numerics;
using BattleSystem;
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel.Shared;

/// <summary>Brings the party's spirit into the battles that allow one, and keeps the account of what its skill has cost.</summary>
public partial class BattleSpiritManager : BattleObjectManager<BattleSpiritManager>
{
    private readonly List<SpiritSkillUseLog> skillUseLog_ = [];

    private static bool FieldsSpirit =>
        BattleMode.Type
            is DungeonType.Normal
                or DungeonType.Weekly
                or DungeonType.Hero
                or DungeonType.BreakInTime
                or DungeonType.Subjugation
                or DungeonType.GrandArena
                or DungeonType.Infinity;

    private static Qel.Objects.Spirit? PartySpirit =>
        FieldsSpirit ? Qel.Logics.Spirit.instance.GetSpirit(Qel.Logics.Party.instance.GetPartySpirit(BattleMode.Type)) : null;

    public IEnumerator StartUpAsync(Action? callback, bool isRestart)
    {
        if (FieldsSpirit) skillUseLog_.Clear();
        if (PartySpirit is { } spirit)
        {
            // A spirit whose model came late would miss its place at the start.
            bool loaded = false;
            LoadAssetAsync(GetPrefabName(spirit.Skin), _ => loaded = true);
            while (!loaded) yield return null;
            DequeueAndSpawn(spirit, isRestart);
        }
        yield return null;
        callback?.Invoke();
    }

    public void DequeueAndSpawn(Qel.Objects.Spirit spirit, bool isRestart) => DequeueObject<BattleSpirit>(spirit.Skin, unit =>
    {
        unit.SetSpirit(spirit, 0);
        unit.UnitTable = spirit.UnitTable;
        if (isRestart) Rendering.RenderManager.StopFade(unit.ModelData);
        else Preload(unit.AnimPlayer.ClipEventManager, unit.SkinTable, [spirit.UnitTable.ActSkill, spirit.UnitTable.RankSkill]);
        Qel.Logics.Battle.instance.RegistBattleObject(spirit.SpiritId, unit);
        Place(unit, Vector3.Zero, Quaternion.Identity, BattleActor.ActorType.Spirit);
    });

    /// <returns>1 when a spirit was sent, else 0.</returns>
    public int SpawnSpiritsToStartPosition()
    {
        if (PartySpirit is not { } spirit || Living.Count == 0 || BattleHeroManager.MyStartPlaces() is not { } places) return 0;
        var evt = BattleGameSpawnBattleSpirit.Pop();
        (evt.spiritID, evt.pos, evt.userId) = (spirit.SpiritId, places[^1], Qel.Logics.User.MyId);
        GameServer.Post(evt);
        return 1;
    }

    public BattleSpirit? GetSpirit(long spiritId) => WithId<BattleSpirit>(spiritId);

    public void SetSkillUseLog(SpiritSkillUseLog log)
    {
        skillUseLog_.Add(log);
        if (QelDebug.Tracing) QelDebug.Log("[QEL] SpiritUseSkillLog : " + log);
    }

    public List<SpiritSkillUseLog> GetSkillUseLogList() => skillUseLog_;

    /// <summary>A battle that was lost or given up costs no essence. What is given back is no longer owed.</summary>
    public void SpritSkillUseCancle()
    {
        foreach (var use in skillUseLog_) Qel.Logics.Item.instance.AddItem(use.ItemId, use.ItemCost, false, true);
        skillUseLog_.Clear();
    }
}
