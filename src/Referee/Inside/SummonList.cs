using BattleSystem;
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel.Shared;

namespace Referee.Inside;

/// <summary>Who has been summoned. Members work that out from the hits, so one who has missed some must be told.</summary>
internal sealed class SummonList
{
    private readonly Dictionary<int, int> skillOfHit = [];

    public SummonIds Ids { get; } = new();

    public void Note(BattleGameSpawnBattleSummoned called)
    {
        Ids.Number(called);
        skillOfHit[called.skillHitTableIndex] = called.skillTableIndex;
    }

    /// <summary>A line for each who stands, and one with the last id; nothing while nobody was ever called.</summary>
    public List<DeathMatchSyncInfo> Lines() => skillOfHit.Count == 0 ? [] :
    [
        .. from actor in BattleGame.Instance!.BattleActorAgent.Actors.Values
           let summon = actor.Agent as BattleSummon
           where summon is { IsDead: false, HP: > 0 } && summon.Summoner != null
           orderby actor.Guid
           select LineOf(summon),
        new() { Type = (sbyte)SyncType.Summon, IntParam1 = Ids.Last },
    ];

    private DeathMatchSyncInfo LineOf(BattleSummon summon) => new()
    {
        Type = (sbyte)SyncType.Summon, OwnerGuid = summon.BattleActor.Guid, TargetGuid = summon.Summoner!.BattleActor.Guid,
        IntParam1 = skillOfHit[summon.SkillHitIndex], IntParam2 = summon.SkillHitIndex, IntParam3 = summon.HP,
        FloatParam1 = summon.Transform.Position.X, FloatParam2 = summon.Transform.Position.Y, FloatParam3 = summon.Transform.Position.Z,
    };
}
