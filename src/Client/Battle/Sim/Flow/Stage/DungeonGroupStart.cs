/*
 * Runs the fight of a dungeon round. OnEnter sends the actors into battle and, unless the party
 * was just revived, starts the waves; OnUpdate posts the group's end when the round is clear, the
 * defeat when no hero is left, and otherwise lets WaveGroup check for the next wave or step. The
 * deaths gathered in Info.deadMonsterInFrame can call a wave early.
 */
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem.Actions.Game;

/// <summary>The fight of a round, until one side is gone. After a revival it goes on with the wave that it had.</summary>
public class DungeonGroupStart : WaveGroup
{
    private bool hpShow;

    public override bool OnEnter(object? data)
    {
        hpShow = false;
        // Needed after a revival as well, since OnLeave dropped the round trigger that the wave
        // checks read.
        BeginFight(Interval);
        // BeginWaves is skipped here, because it would set the counters back to the first wave.
        if (data is BattleGameGroupStart { isRevival: true })
            SendIntoBattle(static actor =>
                actor.IsTeam(Team.Enemy) && !actor.IsTeam(Team.Natural) && !actor.Machine.Tag.IsOn(ActorTag.ForDirecting)
            );
        else
        {
            SendIntoBattle(static actor => !actor.IsTeam(Team.Natural));
            BeginWaves();
            TellStep();
        }
        BattleScreens.WatchFight();
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (IsHeld || Info.BattlePause) return;
        if (!hpShow)
        {
            hpShow = true;
            BattleScreens.ShowFight();
        }
        // Asked before the heroes are counted, so a round cleared as the last hero falls still
        // counts as cleared.
        if (Info.IsClearRound())
        {
            QelDebug.Log("<color=cyan>DungeonGroupStart</color> -> <color=orange>Sequence_BattleGameGroupEnd</color>");
            Complete = true;
            Game.Sequence_BattleGameGroupEnd();
        }
        else if (Info.GetHeroSpwanCount() > 0) CheckSpawnMonster(Info);
        else Game.Sequence_BattleGameResult(false, LoseReason.AllDead);
        // Emptied only after the wave check has read it. While the fight is held or paused,
        // OnUpdate returns earlier and the deaths are kept.
        Info.deadMonsterInFrame.Clear();
    }

    protected override bool IsNextWaveCalled(BattleInfo battleInfo)
    {
        if (currentWaveInfo == null) return false;
        foreach (var actor in battleInfo.deadMonsterInFrame)
        {
            // One death with the wave's KillMonsterTag is enough, however many others still stand.
            if (actor.Agent is BattleMonster monster && monster.SpawnInfo.tag == currentWaveInfo.KillMonsterTag) return true;
        }
        return false;
    }
}
