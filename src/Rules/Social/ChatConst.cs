using Qel.Shared;

namespace Qel.Consts;

/// <summary>What counts as flooding the chat. Times are in seconds.</summary>
public static class ChatConst
{
    public static float CheckTime => (float)(60 * Global.Value((int)eGlobalTableKey.ChatCheckIntervals));
    public static int CheckChatReqCount => Global.Int((int)eGlobalTableKey.ChatRepeatNumber);
    public static float ChatBlockTime => (float)(60 * Global.Value((int)eGlobalTableKey.BlockChatInterval));
}
