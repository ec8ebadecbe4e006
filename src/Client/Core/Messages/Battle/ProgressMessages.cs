/*
 * Announces changes in the course of a battle: pause, restart, hidden UI, UI animations, the
 * current state id and refreshes of gauge and graph. The static senders fill TempInstance before
 * they broadcast; the other messages are bare signals or are filled by the caller.
 */
using QelMessenger;

namespace QelNotify.Battle;

public class BattleGamePause : Messenger<BattleGamePause>
{
    public bool Pause { get; set; }

    public static void OnBattleGamePause(bool pause)
    {
        TempInstance.Pause = pause;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => Pause = false;
}

/// <summary>The server has let the same battle begin again.</summary>
public class BattleRestart : Messenger<BattleRestart>;

public class BattleHideUI : Messenger<BattleHideUI>
{
    public bool isHideUI;
}

public class PlayBattleUIAnimation : Messenger<PlayBattleUIAnimation>
{
    /// <summary>
    /// Max is the idle value, at the start and after OnReset, until a sender picks a type.
    /// </summary>
    public uBattleMain.eUIAnimationType type_ = uBattleMain.eUIAnimationType.Max;

    public uBattleMain.eUIAnimationType Type => type_;

    public static void OnPlayAnimation(uBattleMain.eUIAnimationType type)
    {
        TempInstance.type_ = type;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => type_ = uBattleMain.eUIAnimationType.Max;
}

public class GameActionEvent : Messenger<GameActionEvent>
{
    public int ID;

    /// <summary>Tells the state that the running battle is in.</summary>
    public static void OnCurrentIDBroadCast()
    {
        var game = BattleSystem.BattleGame.Instance;
        // Falls back to 0 when there is no battle, no machine or no current state; a current state
        // with Id 3 sends 3.
        TempInstance.ID = game == null ? 0 : game.Machine?.Current?.Id ?? 0;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => ID = 0;
}

public class MazeGaugeRefresh : Messenger<MazeGaugeRefresh>;

public class WorldRaidDPSGraphRefresh : Messenger<WorldRaidDPSGraphRefresh>
{
    public List<BattleStatistic> SortList { get; set; } = new(5);

    /// <summary>
    /// Empties the list in place, so a list handed in through the setter is emptied too.
    /// </summary>
    protected override void OnReset() => SortList.Clear();
}
