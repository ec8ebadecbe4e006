using Qel.Shared;

namespace Qel.Logics;

public partial class User
{
    /// <summary>Mails that were received together and are still shown.</summary>
    public List<long> DeleteMailList => deleteMailList_;

    /// <summary>From the first mail to the last, without those that failed. A mail that isn't there counts as the first of the
    /// box.</summary>
    public void AddDeleteMailList(long startId, long endId, List<long>? failedList)
    {
        int first = Place(startId), last = Place(endId);
        for (int i = first; i <= last && i < Mails.Count; i++)
            if (failedList?.Contains(Mails[i].Id) != true) deleteMailList_.Add(Mails[i].Id);

        int Place(long id) => Math.Max(0, Mails.FindLastIndex(mail => mail.Id == id));
    }

    public static void RequestUserResourceStatistics(Action<GetResourceStatisticsResp>? callback) =>
        CheckConnectionCoroutine.Start(ProtocolLobby.RequestUserResourceStatistics, callback);

    public static void RespUserResourceStatistics(GetResourceStatisticsResp resp, Action<GetResourceStatisticsResp>? callback) =>
        callback?.Invoke(resp);

    /// <summary>How much more of it the player may have; -1 for what is no resource.</summary>
    public long GetCountToMaxResource(int itemIndex) =>
        GetResourceType(itemIndex) is not eResrouceType.None and var type
            ? GetResourceMaxValue(type) - ItemHelper.GetResourceCount(itemIndex)
            : -1;

    public long GetCountToMaxResource(eResrouceType type) =>
        type == eResrouceType.None ? -1 : GetResourceMaxValue(type) - ItemHelper.GetResourceCount(ItemHelper.GetResourceIndex(type));
}
