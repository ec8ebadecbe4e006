using Qel.Shared;

namespace QelNotify;

public partial class OpenMessageBox
{
    /// <summary>Shows the player why the server refused.</summary>
    public static void ServerResultCodeInAlert(Response resp, Action? callback = null)
    {
        string name = resp.GetType().Name;
        string line =
            $"Alert server result code!! (RespEventType: <color=red>{name}</color>, ResultCode: <color=red>{resp.ResultCode}</color>)";
        // Only the server judges what the player has typed, and whether his level suits a difficulty, so these refusals are no fault.
        if (
            resp.ResultCode
            is ResultCode.InvalidNickname
                or ResultCode.InvalidGuildName
                or ResultCode.ExpireCoupon
                or ResultCode.AlreadyUseCoupon
                or ResultCode.InsufficientUserLevel
        )
            QelDebug.Log(line);
        else
            QelDebug.LogError(line);
        ServerResultCodeInAlert(resp.ResultCode, name, callback);
    }
}
