using Host;

[Pending("the end of a battle")]
public class uBattleEnd : UIBase
{
    [Pending("the end of a battle")]
    public static void OnRetryProcess() => Pending.Note();

    [Pending("the end of a battle")]
    public static bool NeedGameEndProcess()
    {
        Pending.Note();
        return default;
    }

    [Pending("the end of a battle")]
    public static void OnBattleLose(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("the end of a battle")]
    public static void OnGotoLobbyScene(bool isNext) => Pending.Note();
}
