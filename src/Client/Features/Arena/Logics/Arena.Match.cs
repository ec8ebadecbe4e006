/*
 * Leads a match from its start to its reward figures. BattleStart checks, may ask about hidden
 * heroes and requests the start; the answer goes to EnterBattle, as does that of
 * ContinuousBattleStart. EnterBattle clears the last match, takes in the opponent, refuses one
 * with an empty deck and otherwise sets up round 0. PlayersWinList holds one winner for each
 * round, and the win counts and IsRemainRounds are worked out from it.
 */
using Qel.Objects;
using Qel.Shared;

namespace Qel.Logics;

// A match from its start to its rewards.
public partial class Arena
{
    public enum Team { None, My, Enemy }

    public enum BattleStep { None, Start, End }

    public const int MaxRoundCount = ArenaRules.Rounds, NeedWinRounds = ArenaRules.RoundsToWin;
    private const int HideMoreTitle = 1300415, HideMoreText = 1300416, NoDecksText = 50_029_004;

    private BattleStep currentStep_;
    private ArenaPlayer? enemyPlayer_;

    /// <summary>Counted from 0; -1 outside a match.</summary>
    public int CurrentRound { get; private set; } = -1;

    /// <summary>Who has won each round.</summary>
    public List<Team> PlayersWinList { get; private set; } = NoWinners();
    /// <summary>
    /// Set from outside and dropped by OnCleanUp, which EnterBattle calls, so it has to be read
    /// before the next match is entered.
    /// </summary>
    public Rewards? ResultRewards { get; set; }

    /// <summary>The coins of the last match that the player had room for.</summary>
    public int GainArenaCoin { get; private set; }
    public bool IsBattleEnded => currentStep_ == BattleStep.End;
    /// <summary>
    /// Ends as soon as one side has enough wins: if two are needed, 2 to 0 leaves the third round
    /// unplayed. Rounds still at None count for neither side.
    /// </summary>
    public bool IsRemainRounds => GetWinCount(true) < NeedWinRounds && GetWinCount(false) < NeedWinRounds;

    public override void OnCleanUp()
    {
        currentStep_ = BattleStep.None;
        CurrentRound = -1;
        ResultRewards = null;
        GainArenaCoin = 0;
        InitWinCount();
        ClearEnemyPlayer();
    }

    public void BattleStart()
    {
        if (!CheckBattlePossible()) return;
        if (!CheckHiddenHeroRemain())
            Start();
        else
            Dialog.Ask(HideMoreText, Start, title: HideMoreTitle);

        void Start() =>
            CheckConnectionCoroutine.Start(ProtocolLobby.RequestGrandArenaBattleStart, (Action<GrandArenaStartResp>)EnterBattle);
    }

    /// <summary>
    /// Unlike BattleStart, this makes no check of its own and asks nothing about hidden heroes
    /// before the request.
    /// </summary>
    public void ContinuousBattleStart(sbyte rematchRule) =>
        CheckConnectionCoroutine.Start(
            ProtocolLobby.RequestGrandArenaContinuousBattleStart,
            rematchRule,
            (Action<GrandArenaStartResp>)EnterBattle
        );

    public void EnterBattle(GrandArenaStartResp response)
    {
        ClearMatchingInfo();
        Battle.CleanUp();
        // Has to come before AddEnemyPlayer, because it also clears the enemy player.
        OnCleanUp();
        AddEnemyPlayer(response.OpponentProfile ?? new());
        // Each round needs a deck with at least one hero. A deck that is null fails as well, since
        // null is not equal to true.
        if (!Enumerable.Range(0, MaxRoundCount).All(round => enemyPlayer_!.GetHeroes(round)?.OfType<Objects.Hero>().Any() == true))
        {
            RefuseOpponent();
            return;
        }
        SetBattleFlag(BattleStep.Start);
        SetUpRound(0);
        Battle.instance.GameToken = response.GameToken;
        Events.Duel.ArenaFoeFound.TempInstance.BroadCast();
        if (Flag.IsOn(eFlag.continuousBattle)) ContinuousBattle.instance.HideBattleContinuousWaitUI();
    }

    /// <summary>
    /// Fills the player object already held, or takes one with Pop when there is none;
    /// ClearEnemyPlayer gives it back with PushSelf.
    /// </summary>
    public void AddEnemyPlayer(GrandArenaBattleProfile profile) => (enemyPlayer_ ??= ArenaPlayer.Pop()).Set(profile);
    public ArenaPlayer? GetEnemyPlayer() => enemyPlayer_;

    public void ClearEnemyPlayer()
    {
        enemyPlayer_?.PushSelf();
        enemyPlayer_ = null;
    }

    public void SetCurrentRound(int round) => CurrentRound = round;
    public void SetBattleFlag(BattleStep step) => currentStep_ = step;

    /// <summary>The two decks of that round become the players of the battle.</summary>
    public void SetUpRound(int round)
    {
        // Comes first, so that the players of the round before don't stay in the battle beside the
        // new ones.
        Battle.instance.ClearPlayerData();
        SetCurrentRound(round);
        SetBattlePlayer_My(round);
        SetBattlePlayer_Enemy(round);
    }

    public void SetBattlePlayer_My(int roundIndex) => Battle.instance.AddMyGrandArenaInfo(roundIndex);

    public void SetBattlePlayer_Enemy(int roundIndex)
    {
        // When AddPlayer returns null, no skills are set.
        if (Battle.instance.AddPlayer(0, enemyPlayer_, roundIndex, [], []) is { } player)
            Battle.instance.SetSkills(player, enemyPlayer_!.GetParty(roundIndex)?.Skills);
    }

    public void AddHeroListForLoad(bool isMine, int round, List<int> heroIndices)
    {
        if (!isMine && enemyPlayer_ is null) QelDebug.LogError("Enemy player's data is null!");
        // Just one side is looked up and the other stays null, which lets the fallbacks below
        // choose the source without asking isMine again.
        var (own, other) = isMine ? (MyArenaTeam.GetParty((byte)round), null) : (default(Objects.Party), enemyPlayer_?.GetParty(round));
        var heroes = own?.HeroList().ConvertAll(Hero.instance.GetHero) ?? other?.Heroes ?? [];
        // Places without a hero are dropped by OfType. The numbers are added to the caller's list,
        // which isn't emptied first.
        heroIndices.AddRange(heroes.OfType<Objects.Hero>().Select(static hero => hero.HeroUnit));
        // An own deck whose Spirit is 0 falls through to other, which is null in that case, so no
        // spirit is added.
        if ((own is { Spirit: > 0 } ? Spirit.instance.GetSpirit(own.Spirit) : other?.Spirit) is { } spirit)
            heroIndices.Add(spirit.SpiritUnit);
    }

    public void InitWinCount() => PlayersWinList = NoWinners();
    /// <summary>
    /// The round counts from 0 and must be below MaxRoundCount, or the index throws. Recording a
    /// round twice replaces its winner, so no win is counted double.
    /// </summary>
    public void IncreaseWinCount(int round, bool isMine) => PlayersWinList[round] = Side(isMine);
    public bool GetRoundWin(int round, bool isMine) => PlayersWinList[round] == Side(isMine);
    public int GetWinCount(bool isMine) => PlayersWinList.Count(winner => winner == Side(isMine));

    /// <summary>Before the player has received them.</summary>
    public void SetArenaCoin(Rewards? rewards) => GainArenaCoin = rewards is null ? 0
        : !User.instance.CheckResourceMax(eResrouceType.GrandArenaCoin, rewards.GrandArenaCoin) ? rewards.GrandArenaCoin
        : User.instance.GetResourceMaxValue(eResrouceType.GrandArenaCoin) - User.instance.GrandArenaCoin;

    /// <summary>For an opponent without a deck. No ticket has been taken yet.</summary>
    private void RefuseOpponent()
    {
        ClearEnemyPlayer();
        QelRedirector.Stop(eRedirect.singleGame);
        ContinuousBattle.instance.CancelAutoContinuousBattle(false);
        Dialog.Note(NoDecksText);
    }

    private static Team Side(bool isMine) => isMine ? Team.My : Team.Enemy;

    /// <summary>
    /// Makes a new list on each call, so a reset doesn't change a list that someone has already
    /// taken from PlayersWinList.
    /// </summary>
    private static List<Team> NoWinners() => [.. Enumerable.Repeat(Team.None, MaxRoundCount)];
}
