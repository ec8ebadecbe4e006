using Qel.Scene;
using QelNotify;

public static class RoomExit
{
    /// <summary>The battle of a room can't go on; the box leads to the lobby.</summary>
    public static void WithError(int resultCode)
    {
        Qel.Logics.Multiplay.CloseRoomLink();
        var box = OpenMessageBox.TempInstance;
        (box.type, box.title, box.resultCode) = (eAlertType.CallbackOK, ConnectionNotice.ErrorTitle, resultCode);
        box.message = RefusalTexts.Of(null, resultCode).Text;
        box.callback = static () => SceneManager.instance!.ForceChangeScene(eScene.lobby);
        box.BroadCast();
    }
}
