using System.Collections;
using BattleSystem.Actions.Game;
using BattleSystem.Events;
using BattleSystem.Servers;
using Host;
using Pool;
using Rendering;

namespace BattleSystem;

/// <summary>A battle between players who are all there. Nobody can pause it, and the room watches its time.</summary>
public abstract class ContestBattleGame : StageBattleGame
{
    /// <summary>This player is ready, and waits for the others.</summary>
    public bool LoadingComplete { get; set; }

    public override bool GoesOnInPause => true;
    public override void OnPauseGame() { }
    public override void OnResumeGame() { }
    public override void OnBattleTimeOver() { }
    public override void OnGiveUpGame() => StartTask(GiveUpFight());

    public override void Restart()
    {
        PoolAgent.Clear(PoolItem.Type.Effect);
        QelDebug.LogError($"Call Restart in {GetType().Name}");
    }

    /// <summary>Team A stands on the left, as on the field. Fights beside the player's own get small entries.</summary>
    public void Introduce(uPVPBattleVersus versus)
    {
        int others = 0;
        foreach (var (index, stage) in BattleInfo.Stages)
        {
            int slot = index == BattleInfo.CurrentStage ? -1 : others++;
            // A side is named after its first player, and that is this one where he is part of it.
            foreach (var entry in stage.allyPlayers.Concat(stage.enemyPlayers).OrderBy(static entry => entry.id != Qel.Logics.User.MyId))
            {
                if (Qel.Logics.Battle.instance.GetPlayerInfo(entry.id) is not { UserProfile: var profile } player) continue;
                if (slot < 0) versus.AddPlayer(player.UserID, profile.Nickname, player.IsATeam);
                else versus.AddPlayerOtherBattle(slot, player.UserID, profile.Image, profile.Nickname, player.IsATeam);
                foreach (
                    var unit in entry
                        .heroes.Select(Qel.Logics.Battle.instance.GetBattleObject)
                        .Where(static unit => unit != null && !unit.IsDead)
                )
                {
                    if (slot < 0) versus.AddHero(player.IsATeam, unit!.HeroId, unit.HP, unit.MaxHP);
                    else versus.AddHeroFromOtherBattle(slot, player.UserID, unit!.HeroId, unit.HP, unit.MaxHP);
                }
            }
        }
    }

    protected virtual void GiveUp() => Sequence_BattleGameResult(false, LoseReason.GiveUp);

    /// <summary>The room ends only a fight that has begun.</summary>
    private IEnumerator GiveUpFight()
    {
        while (!IsBattleProcessAction) yield return null;
        GiveUp();
    }
}

public class CompetitionPVPBattleGame : ContestBattleGame
{
    public override void OnEnter() => SetSteps(
        new CompetitionPVPBattleSetUp(), new MultiplayBattleReady(), new CompetitionPVPBattleStart(), new CompetitionPVPRoundReady(),
        new CompetitionPVPRoundStart(), new CompetitionPVPGroupStart(), new CompetitionPVPBattleResult());
}

/// <summary>So many heroes are drawn at the lowest quality.</summary>
public class DeathMatchBattleGame : ContestBattleGame
{
    private QualityLevel prevLevel_;

    public override void OnEnter()
    {
        SetSteps(new DeathMatchBattleSetUp(), new MultiplayBattleReady(), new DeathMatchBattleStart(), new DeathMatchRoundReady(),
            new DeathMatchRoundStart(), new DeathMatchGroupStart(), new DeathMatchNextRoundSetup(), new DeathMatchBattleResult());
        prevLevel_ = RenderManager.GetQualityLevel();
        RenderManager.ApplyQuality(QualityLevel.Low, force: false);
    }

    public override void OnExit() => RenderManager.ApplyQuality(prevLevel_, force: true);

    /// <summary>The player's heroes fall. His team fights on, if anybody is left.</summary>
    protected override void GiveUp()
    {
        var standing = BattleHeroManager.instance!.AliveObjects.ToLookup(static hero =>
            hero.BattleActor.Param.UserID == Qel.Logics.User.MyId
        );
        var flag = Qel.Flags.MultiplayGame.Instance;
        // Deaths reach the room only while this is set.
        flag.forceExit = true;
        foreach (var hero in standing[true]) hero.BattleActor.Sequence_BattleActorDead();
        GameServer.Instance!.Update();
        flag.forceExit = !standing[false].Any();
        if (flag.forceExit) Sequence_BattleGameResult(false, LoseReason.AllDead);
    }
}
