using System.Collections;
using Host;

namespace Qel.Logics;

public partial class Chat
{
    private const float FirstPause = 3, LongestPause = 300;

    private readonly Dictionary<byte, int> refusals = [];
    private readonly Dictionary<byte, object> pauses = [];

    /// <summary>The channel has refused the player and will be asked again after a pause.</summary>
    public bool WaitsToJoin(byte channelType) => Flag.IsOn(eFlag.requset_chatting_subscribe) && pauses.ContainsKey(channelType);

    /// <summary>Joins a channel later, after a longer pause for each of its refusals in a row.</summary>
    public void RequestChattingSubscribe(byte channelType, long subId)
    {
        if (WaitsToJoin(channelType)) return;
        object pause = pauses[channelType] = new();
        int before = refusals.GetValueOrDefault(channelType);
        refusals[channelType] = before + 1;
        Flag.On(eFlag.requset_chatting_subscribe);
        CoroutineSystem.Play(JoinLater(Math.Min(FirstPause * MathF.Pow(2, before), LongestPause)));

        IEnumerator JoinLater(float seconds)
        {
            bool stillWanted;
            try
            {
                yield return new WaitSeconds(seconds);
            }
            finally
            {
                stillWanted = pauses.GetValueOrDefault(channelType) == pause;
                if (stillWanted) EndPause(channelType);
            }
            if (stillWanted) ClientCoroutine.Start(ProtocolLobby.RequsetChattingSubscribe, channelType, subId);
        }
    }

    /// <summary>The channel has let the player in, or the connection is a new one: earlier refusals count no more.</summary>
    public void ForgetRefusals(byte channelType)
    {
        refusals.Remove(channelType);
        EndPause(channelType);
    }

    private void EndPause(byte channelType)
    {
        if (pauses.Remove(channelType) && pauses.Count == 0) Flag.Off(eFlag.requset_chatting_subscribe);
    }
}
