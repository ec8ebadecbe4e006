using System.Collections;
using BattleSystem;
using BattleSystem.Events;
using Halvex;
using Qel;
using Qel.Logics;
using Qel.Shared;
using Battle = Qel.Logics.Battle;
using Maze = Qel.Logics.Maze;
using User = Qel.Logics.User;

/// <summary>The end of a battle in the maze and the windows that follow it.</summary>
public static partial class ProtocolLobby
{
    private const int MostStars = 3;

    public static IEnumerator OnMazeEndReq(Coroutine task, Action? checkContinuous)
    {
        var (battle, maze) = (Battle.instance, Maze.instance);
        int dead = BattleGame.Instance is { BattleInfo: { } info } ? info.deadHeros : 0;
        battle.Stars = Math.Max(1, MostStars - dead);
        bool complete = BattleSceneCloser.instance is { IsWin: true };
        var request = new MazeEndReq
        {
            GameToken = battle.GameToken,
            Complete = complete,
            HeroList = maze.GetEndHeroList(),
            EnemyHeroList = maze.EnemyHeroList,
            MonsterList = maze.MonsterList,
        };
        return End<MazeEndResp>(task, request, answer =>
        {
            if (answer.Result && complete) OnMazeWon(answer, checkContinuous);
            else OnMazeLost(BattleSceneCloser.instance is { LoseReason: LoseReason.GiveUp }, checkContinuous);
        });
    }

    private static void OnMazeLost(bool gaveUp, Action? checkContinuous)
    {
        if (gaveUp)
        {
            ContinuousBattle.instance.ContinuousBattleFlagOnOff(false);
            uBattleEnd.OnGotoLobbyScene(false);
        }
        else
        {
            UIManager.OpenUI<uBattleResult_Fail>(eUIType.battle_Result_Defeat, window =>
            {
                if (window != null) window.ContinuousCheck = checkContinuous;
            });
            Battle.instance.ClearRewards();
        }
    }

    private static void OnMazeWon(MazeEndResp answer, Action? checkContinuous)
    {
        var spot = MazeSpotTable.GetData(Maze.instance.MazeSpotId);
        int box = answer.NewSpot?.BoxId ?? 0;
        Battle.instance.SetRewards(answer.Rewards, null, Math.Max(box, 0));
        // First what the spot holds, then the box on it.
        Action? afterResult = box > 0 ? ShowBox(box, Flag.IsOn(eFlag.continuousBattle) && Flag.IsOn(eFlag.battle_retry)) : null;
        if (spot.eEventType != EventType.None) afterResult = ShowSpotEvent(spot, afterResult);

        BattleResultCameraController.ShowBattleResultEvent(() =>
        {
            UIManager.OpenUI<uBattleResult_Victory>(eUIType.battle_Result_Victory, window =>
            {
                if (window == null) return;
                window.ContinousCheck = checkContinuous;
                window.DoneCallBack = () => OnVictorySeen(answer, spot, afterResult);
            });
            Dungeon.instance.ClearDungeon(Dungeon.instance.BattleDungeonIndex, Battle.instance.Stars);
        });
    }

    private static void OnVictorySeen(MazeEndResp answer, MazeSpotTable spot, Action? afterResult)
    {
        switch (Maze.instance.CurrentSpotType)
        {
            case SpotType.Player:
                var skill = SkillTable.GetData(spot.AddMazeSkill);
                UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
                {
                    if (popup == null)
                    {
                        afterResult?.Invoke();
                        return;
                    }
                    popup.SetTitle(3641);
                    popup.SetIcon(skill.SkillIconFolder, skill.Picture(), skill.SkillName.zorLevelString());
                    popup.onCloseCallback_ = afterResult;
                });
                break;
            case SpotType.Boss:
                User.instance.ChangeResource(eResrouceType.Gold, answer.BonusGold, true);
                Maze.instance.MoveCount = 0;
                afterResult?.Invoke();
                break;
            default:
                afterResult?.Invoke();
                break;
        }
    }

    private static Action ShowBox(int box, bool closesItself) => () => UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
    {
        if (popup == null) return;
        popup.SetTitle(3652);
        popup.SetIcon(ItemTable.GetData(box));
        if (closesItself) popup.OnVerify();
    });

    private static Action ShowSpotEvent(MazeSpotTable spot, Action? afterwards)
    {
        var param = uMazeEventPopup.Param.Pop();
        (param.eventType, param.eventValue, param.closeCallBack) = (spot.eEventType, spot.EventValue1, afterwards);
        return () => UIManager.OpenUI(eUIType.battle_MazeEventPopup, param);
    }
}
