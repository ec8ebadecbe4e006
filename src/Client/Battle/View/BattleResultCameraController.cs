using Host;

[Pending("the camera at the end of a battle")]
public static class BattleResultCameraController
{
    [Pending("the camera at the end of a battle")]
    public static void ShowBattleResultEvent(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }
}
