using Qel.Scene;
using QelNotify;

public static class RoomExit
{
    private const int LostText = Texts.RoomLost;

    /// <summary>The battle of a room can't go on; the box leads to the lobby.</summary>
    public static void WithError(int resultCode)
    {
        Qel.Logics.Multiplay.CloseRoomLink();
        var box = OpenMessageBox.TempInstance;
        box.type = eAlertType.CallbackOK;
        box.title = ConnectionNotice.ErrorTitle;
        box.message = LostText.zorSystemString();
        box.resultCode = resultCode;
        box.callback = static () => SceneManager.instance!.ForceChangeScene(eScene.lobby);
        box.BroadCast();
    }
}
