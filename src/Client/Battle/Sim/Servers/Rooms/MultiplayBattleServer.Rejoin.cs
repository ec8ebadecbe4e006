using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Servers;

// What the room tells a member who has come back.
public partial class MultiplayBattleServer
{
    public virtual void OnMultiplaySnapshotEvent(MultiplayGameSnapShotNoti push)
    {
        foreach (var shot in push.MultiplaySnapShot ?? [])
        {
            if (Battle.GetPlayerInfo(shot.UserId) == null)
                QelDebug.LogError($"[[MultiplayBattleServer]] Not found player info : {shot.UserId}");
            else if (Living.Find(actor => actor.Agent.HeroId == shot.HeroId) is { } hero)
                PutRight(hero.Guid, shot.Hp, new(shot.PosX, shot.PosY, shot.PosZ));
        }
    }

    /// <summary>The roll has a line for each summon who stands, and ends with one that names nobody but the last id.</summary>
    private void OnSummonRoll(DeathMatchSyncInfo line, List<DeathMatchSyncInfo> roll)
    {
        var here = Living.FindAll(static actor => actor.Agent is BattleSummon && actor.Guid > 0).ConvertAll(static actor => actor.Guid);
        if (line.OwnerGuid == 0)
        {
            guidGenerator.Last = line.IntParam1;
            foreach (int gone in here.Except(roll.Where(static other => other.Is(SyncType.Summon)).Select(static other => other.OwnerGuid)))
                Request(For(gone, BattleActorDead.Pop()));
            return;
        }
        bool isMissed = !here.Contains(line.OwnerGuid);
        if (isMissed)
        {
            var spawn = BattleGameSpawnBattleSummoned.Pop();
            spawn.casterGUI = line.TargetGuid;
            spawn.skillTableIndex = line.IntParam1;
            spawn.skillHitTableIndex = line.IntParam2;
            spawn.isMissed = true;
            Request(For(line.OwnerGuid, spawn));
        }
        PutRight(line.OwnerGuid, line.IntParam3, new(line.FloatParam1, line.FloatParam2, line.FloatParam3));
        if (isMissed) Request(For(line.OwnerGuid, BattleActorBattleEnter.Pop()));
    }

    /// <summary>Units without a line have no effects any more. The last line names no unit.</summary>
    private void OnEffectRoll(DeathMatchSyncInfo line, List<DeathMatchSyncInfo> roll)
    {
        if (line.TargetGuid != 0) return;
        var effects = roll.FindAll(static other => other.Is(SyncType.Effect)).ToLookup(static other => other.TargetGuid);
        var units = Living.ConvertAll(static actor => actor.Guid).Union(effects.Select(static unit => unit.Key));
        foreach (int guid in units.Where(static guid => guid != 0))
        {
            var sync = ReconnectSyncAction.Pop();
            sync.effects = [.. effects[guid]];
            Request(For(guid, sync));
        }
    }

    private void PutRight(int guid, int hp, System.Numerics.Vector3 place)
    {
        var sync = ReconnectSyncAction.Pop();
        sync.syncHP = hp;
        sync.posX = place.X;
        sync.posY = place.Y;
        sync.posZ = place.Z;
        Request(For(guid, sync));
    }

    private static Base For(int guid, Base evt)
    {
        evt.battleActorGuid = guid;
        return AtOnce(evt);
    }
}
