using System.Collections;
using Halvex;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using Battle = Qel.Logics.Battle;
using Maze = Qel.Logics.Maze;

public static partial class ProtocolLobby
{
    public static IEnumerator OnMazeInfoReq(Coroutine task, Action<bool>? callBack) =>
        Ask<MazeInfoResp>(task, new MazeInfoReq(), answer =>
        {
            if (answer.Maze is not { } maze || maze.Count < 0 && answer.Rewards is null)
            {
                Dialog.Note(Texts.NoLabyrinthMoves);
                return;
            }
            Take(maze);
            Maze.instance.Rewards = answer.Rewards;
            Coroutine.Start(OnMazeMatchReq, callBack);
        }, refused: OnMazeRefused);

    public static IEnumerator OnMazeNewReq(Coroutine task, int difficuly, Action<bool>? callBack) =>
        Ask<MazeNewResp>(task, new MazeNewReq { Difficulty = (sbyte)difficuly }, answer =>
        {
            Maze.CleanUp();
            Maze.Init();
            if (answer.Maze is { } maze) Take(maze);
            Coroutine.Start(OnMazeMatchReq, callBack);
        });

    /// <summary>The players whose parties stand in the maze.</summary>
    public static IEnumerator OnMazeMatchReq(Coroutine task, Action<bool>? callBack) =>
        Ask<MazeMatchResp>(task, new MazeMatchReq(), answer =>
        {
            Maze.instance.PvPPartyList = answer.PartyList;
            callBack?.Invoke(true);
        }, refused: answer =>
        {
            OnMazeRefused(answer);
            callBack?.Invoke(false);
        });

    public static IEnumerator OnMazeStartReq(Coroutine task, Action? callBack) =>
        Ask<MazeStartResp>(
            task,
            new MazeStartReq { PartyIndex = (byte)Dungeon.instance.GetDungeonPartyIndex(), SpotId = Maze.instance.MazeSpotId },
            answer =>
            {
                var (maze, battle) = (Maze.instance, Battle.instance);
                QelRedirector.Play(eRedirect.singleGame);
                battle.GameToken = answer.GameToken;
                (maze.HeroList, maze.EnemyHeroList, maze.MonsterList) = (answer.HeroList, answer.EnemyHeroList, answer.MonsterList);
                battle.ClearPlayerData();
                battle.AddMyInfo();
                foreach (var party in maze.PvPPartyList ?? [])
                    if (party.PlayerProfile is { } profile)
                        battle.AddPlayer(0, profile, [], []);
                EnterBattle(maze.CurrentSpotType == SpotType.Player ? eMainViewType.BattlePvPView : eMainViewType.BattleStageView, false);
                callBack?.Invoke();
            },
            refused: static answer =>
            {
                EndRun();
                if (answer.ResultCode == ResultCode.MazeSeasonOff)
                    SceneManager.instance!.ChangeView(eMainViewType.MazeDifficulView);
                // The labyrinth's week has ended while the map was open. Whoever enters anew is paid for it.
                else if (answer.ResultCode == ResultCode.MazeEnded)
                {
                    SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);
                    SceneManager.AfterViewChange(static () => Dialog.Tell(60080055, title: ""));
                }
            },
            missing: EndRun
        );

    /// <summary>Saves the state of a battle that is going on. The next save waits until this one has ended, however it ends.</summary>
    public static IEnumerator OnMazeUpdateReq(
        Coroutine task,
        List<MazeHero>? heroList,
        List<MazeHero>? enemyHeroList,
        List<MazeHero>? monsterList
    )
    {
        Maze.instance.PossibleSave = false;
        var request = new MazeUpdateReq
        {
            GameToken = Battle.instance.GameToken,
            HeroList = heroList,
            EnemyHeroList = enemyHeroList,
            MonsterList = monsterList,
        };
        return Ask<MazeUpdateResp>(task, request, _ =>
        {
            Ended();
            QelDebug.Log($"저장 완료 영웅저장 :{heroList?.Count} 적 영웅저장 :{enemyHeroList?.Count}");
        }, refused: static _ => Ended(), missing: Ended, block: Block.Quiet, quietly: true);

        static void Ended() => Maze.instance.PossibleSave = true;
    }

    public static IEnumerator OnMazeGiveUpReq(Coroutine task, Action? callBack) =>
        Ask<MazeGiveUpResp>(task, new MazeGiveUpReq(), answer =>
        {
            Maze.instance.MoveCount = 0;
            Maze.instance.Rewards = answer.Rewards;
            Maze.instance.TakeRewards(GoToTown);
            callBack?.Invoke();
        }, refused: answer =>
        {
            if (answer.ResultCode == ResultCode.MazeEnded) callBack?.Invoke();
        }, block: Block.Quiet);

    private static void Take(MazeBrief info)
    {
        var maze = Maze.instance;
        maze.SeasonEndTime = info.EndTime;
        maze.LastClearId = info.LastSpotId;
        maze.MazeSetIndex = info.SetId;
        maze.MoveCount = info.Count;
        maze.HeroList = info.HeroList;
        maze.SpotList = info.SpotList;
        maze.SetMazeSpotObjectList(maze.SpotList);
    }

    private static void OnMazeRefused(Response answer)
    {
        if (answer.ResultCode == ResultCode.MazeSeasonOff) ContentHelper.Enter(eMainViewType.MazeDifficulView);
    }
}
