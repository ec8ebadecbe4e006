using System.Numerics;
using BattleSystem;
using Host;
using Qel.Shared;

/// <summary>Places those whom skills call around their summoners.</summary>
public partial class BattleSummonManager : BattleObjectManager<BattleSummonManager>
{
    /// <summary>How long a summon stays out of its pool after its end.</summary>
    public const float ReturnDelay = 0.1f;

    /// <summary>The function gets each unit that the hit calls.</summary>
    public void SpawnBattleObject(
        ZORBattleObject summoner,
        SkillTable skillTable,
        SkillHitTable hit,
        int count,
        Action<BattleSummon>? callback
    )
    {
        if (UnitTable.table_.FindData((int)hit.AddResultValue01) is not { } unit) return;
        var skills = summoner.SkillManager;
        int level = (int)SkillCalculator.GetSkillHitBaseValue(
            hit, skills.GetSkillLevel(skillTable.Index), skills.GetTreasureSkillLevel(), summoner.Rank, summoner, summoner);
        var rotation = summoner.Transform.Rotation;
        for (int i = 0; i < count; i++)
        {
            var place = CalcSpawnPositionOffset(summoner.Transform, i);
            DequeueObject<BattleSummon>(unit.Skin, summon =>
            {
                summon.UnitTable = unit;
                summon.SetSummonInfo(summoner, level, hit.Index, hit.SkillDurationTime);
                Qel.Logics.Battle.instance.RegistBattleObject(summon);
                Place(summon, place, rotation, BattleActor.ActorType.Summon, summoner.BattleActor.Param.PartyIndex);
                callback?.Invoke(summon);
            });
        }
    }

    public static Vector3 CalcSpawnPositionOffset(Transform summoner, int index) =>
        Vehicle.OnGround(summoner.Position + summoner.Direction(SkillActionDirector.instance!.GetSummonPosition(index)));

    /// <summary>Fills the pool, so that they are there at once when they are called.</summary>
    public void PreLoadSummons(int unitIndex, int count)
    {
        if (UnitTable.table_.FindData(unitIndex) is not { Index: > 1 } unit) return;
        bool first = true;
        for (int i = 0; i < count; i++)
        {
            DequeueObject<BattleSummon>(unit.Skin, summon =>
            {
                summon.UnitTable = unit;
                if (first) Preload(summon);
                first = false;
                EnqueueObject(summon, ReturnDelay);
            });
        }
    }

    public void NotifyNextRound() => ForeachAliveObject(static summon => summon.BattleActor.Sequence_BattleActorDead());

    /// <summary>His summons go at once, however he himself goes.</summary>
    public void NotifySummonerDead(ZORBattleObject summoner)
    {
        foreach (var unit in Living)
        {
            if (unit is BattleSummon summon && summon.Summoner == summoner) summon.ForceDead(true);
        }
    }
}
