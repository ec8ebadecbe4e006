using Qel;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using Battle = Qel.Logics.Battle;

// Battles that several players fight together.
public partial class BattleSceneCloser
{
    public const sbyte TeamA = 1, TeamB = 2;

    /// <summary>The leader reports for all, unless the room's server decides the end itself.</summary>
    public void MultiplayBattleClose(bool isWin)
    {
        IsWin = isWin;
        var battle = Battle.instance;
        long me = Qel.Logics.User.MyId;
        if (Multiplay.NewNetworkServer || battle.LeaderID != me) return;
        byte winner = (byte)(battle.GetMyInfo() is { IsATeam: true } == isWin ? TeamA : TeamB);
        ClientCoroutine.Start(ProtocolLobby.RequestMultiplayEnd, winner, me, battle.Repository!.Players.SelectMany(static player =>
            HeroLogs(player, player.IsATeam ? TeamA : TeamB)).ToList());
    }

    /// <summary>For a player who has become the leader after the battle.</summary>
    public void BattleReEndSend()
    {
        if (Multiplay.NewNetworkServer || Dungeon.instance.BattleDungeonType is not (DungeonType.Raid or DungeonType.Guild_Raid))
            MultiplayBattleClose(IsWin);
        else
            ClientCoroutine.Start(uBattleEnd.RaidBattleEnd);
    }

    public void MultiplayBattleEndResult(bool isWin, MultiplayResultResp? answer)
    {
        (IsWin, EndResp) = (isWin, answer);
        if (answer != null) NoteRewards(answer.Rewards);
    }

    public void MultiplayBattleEndResult(MultiplayGameEndNoti push)
    {
        (IsWin, EndResp) = (push.IsWinner, push);
        NoteRewards(push.Rewards);
        // Who has given up is on his way out already.
        if (Qel.Flags.MultiplayGame.Instance.forceExit) return;
        ClientCoroutine.Start(task => ProtocolLobby.RequestMultiplayLogoff(task, _ =>
        {
            NetDevice.instance!.DisconnectMultiplay();
            UIManager.HideUI(eUIType.battle_mainUI);
            if (this != null) ShowResult(eUIType.battle_PVPBattleResult);
        }));
    }

    private static void NoteRewards(Rewards? rewards)
    {
        CompetitionPvP.instance.SetKnightMedalCount(rewards);
        if (Flag.IsOn(eFlag.continuousBattle) && Dungeon.instance.BattleDungeonType is DungeonType.Competition or DungeonType.DeathMatch)
            ContinuousBattle.instance.SetRewards(rewards);
    }

    public static IEnumerable<PvPGameHeroLog> HeroLogs(BattlePlayer player, sbyte team) => player.Heroes.Select((hero, place) =>
    {
        var done = StatisticOf(hero);
        return new PvPGameHeroLog
        {
            HeroIdx = (sbyte)place,
            HeroId = (int)hero.HeroId,
            UserId = player.UserID,
            Attack = done.Damage,
            Damage = done.DamageReceived,
            Healing = done.Healing,
            NickName = hero.GetName(),
            Team = team,
            Unit = hero.HeroUnit,
            Upgrade = (sbyte)hero.Upgrade,
            Level = (byte)hero.Level,
            Evolve = (sbyte)hero.Evolve,
            Rank = (sbyte)hero.Rank,
        };
    });
}
