using BattleSystem;
using BattleSystem.Events;
using Qel;
using Qel.Logics;
using Qel.Shared;
using Hero = Qel.Objects.Hero;

// Battles that this client fights alone against another player's party or a world boss, and reports with what each hero did.
public partial class BattleSceneCloser
{
    private const int NoAnswerText = 60080045;

    public void PVPBattleClose(bool isWin, LoseReason loseReason)
    {
        (IsWin, LoseReason) = (isWin, loseReason);
        UIManager.HideUI(eUIType.battle_mainUI);
        var content = Dungeon.instance.BattleDungeonType;
        var party = Owned(Party.instance.GetPartyHeroes(content));
        var opponent = OccupyPvP.instance.GetSelectedPlayer();
        switch (content)
        {
            case DungeonType.PVP:
                ClientCoroutine.Start(
                    ProtocolLobby.RequestPVPEnd,
                    isWin,
                    Report(party, opponent?.Heroes ?? []),
                    (Action<Response?>)OnPVPEnd
                );
                break;
            case DungeonType.Friendly:
                ProtocolLobby.RequestFriendlyPvPEnd(isWin, Statistics(party), loseReason == LoseReason.GiveUp, opponent?.NickName ?? "",
                    () => ShowResult(eUIType.battle_PVPBattleResult));
                break;
            case DungeonType.Maze:
                UIManager.HideUI(eUIType.battle_PVPVersus);
                BattleClose(isWin, loseReason);
                break;
        }
    }

    public void GrandArenaGroundEnd(bool isRoundWin) => IsWin = isRoundWin;

    public void GrandArenaBattleClose(bool isWin, LoseReason loseReason)
    {
        (IsWin, LoseReason) = (isWin, loseReason);
        UIManager.HideUI(eUIType.battle_mainUI);
        var team = Owned(Arena.instance.MyArenaTeam.Parties.SelectMany(static deck => deck.HeroPartyList()));
        ClientCoroutine.Start(ProtocolLobby.RequestGrandArenaEnd, isWin, Report(team, []), (Action<GrandArenaEndResp>)OnGrandArenaEnd);
    }

    /// <summary>The world raid's logic takes the answer and shows the result.</summary>
    public void WorldRaidBattleClose(LoseReason loseReason)
    {
        LoseReason = loseReason;
        var team = Owned(WorldRaid.instance.MyWorldRaidTeam.Parties.SelectMany(static deck => deck.HeroList()));
        ClientCoroutine.Start(
            ProtocolLobby.RequestWorldRaidEnd,
            new ProtocolLobby.PvPStatisticInfo { allyStatistics = Statistics(team), enemyStatistics = [] }
        );
    }

    private void OnPVPEnd(Response? answer)
    {
        if (answer is { Result: true })
        {
            EndResp = answer;
            ShowResult(eUIType.battle_PVPBattleResult);
            return;
        }
        // The battle's screen is gone, so only the alert can lead off the field.
        Utill.ShowAlert(answer is null ? NoAnswerText.zorSystemString() : RefusalTexts.Of(answer), ReturnToEntry);
    }

    private static void ReturnToEntry() => Qel.Scene.SceneManager.instance!.ChangeScene(eScene.lobby, eMainViewType.BattleEntryView);

    private void OnGrandArenaEnd(GrandArenaEndResp answer)
    {
        if (!answer.Result) return;
        EndResp = answer;
        var arena = Arena.instance;
        arena.SetBattleFlag(Arena.BattleStep.End);
        arena.ResultRewards = answer.Rewards;
        arena.SetArenaCoin(answer.Rewards);
        if (Flag.IsOn(eFlag.continuousBattle)) ContinuousBattle.instance.SetRewards(answer.Rewards);
        Qel.Helpers.ItemHelper.ProcessRewards(answer.Rewards, true);
        arena.ResponseGrandArenaEnd(answer);
        ShowResult(eUIType.battle_Result_GrandArena);
    }

    private ProtocolLobby.PvPStatisticInfo Report(IEnumerable<Hero?> allies, IEnumerable<Hero?> enemies) => new()
    {
        allyStatistics = Statistics(allies),
        enemyStatistics = Statistics(enemies),
        killCounts = BattleGame.Instance!.BattleInfo.killRecord,
        giveUp = LoseReason == LoseReason.GiveUp,
    };

    private static IEnumerable<Hero?> Owned(IEnumerable<long> ids) =>
        ids.Where(static id => id > 0).Select(Qel.Logics.Hero.instance.GetHero);

    private static List<PvPGameStatistic> Statistics(IEnumerable<Hero?> heroes) => [.. heroes.OfType<Hero>().Select(StatisticOf)];

    /// <summary>All 0 for a hero who never stood in the battle.</summary>
    private static PvPGameStatistic StatisticOf(Hero hero)
    {
        var done = BattleObjectEventManager.instance!.GetStatistic(hero.HeroId);
        return new()
        {
            Damage = done?[BattleStatistic.Type.GivenDamage] ?? 0,
            DamageReceived = done?[BattleStatistic.Type.Damaged] ?? 0,
            Healing = done?[BattleStatistic.Type.Heal] ?? 0,
        };
    }
}
