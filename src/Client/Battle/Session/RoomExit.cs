using Qel.Scene;
using QelNotify;

public static class RoomExit
{
    private const int LostText = 1300115;

    /// <summary>The battle of a room can't go on; the box leads to the lobby.</summary>
    public static void WithError(int resultCode)
    {
        Qel.Logics.Multiplay.CloseRoomLink();
        var box = OpenMessageBox.TempInstance;
        (box.type, box.title, box.message, box.resultCode) = (eAlertType.CallbackOK, "Error", LostText.zorSystemString(), resultCode);
        box.callback = static () => SceneManager.instance!.ForceChangeScene(eScene.lobby);
        box.BroadCast();
    }
}
