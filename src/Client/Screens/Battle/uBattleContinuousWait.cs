using Host;

[Pending("the countdown between repeated battles")]
public class uBattleContinuousWait : UIBase
{
    [Pending("the countdown between repeated battles")]
    public static void ShowTime(int seconds, bool isLobby) => Pending.Note();

    [Pending("the countdown between repeated battles")]
    public static void HideTime() => Pending.Note();
}
