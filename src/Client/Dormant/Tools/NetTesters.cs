using Halvex;
using Host;
using Qel.Shared;

/// <summary>Pretends that the server has announced something in the chat.</summary>
public class TestComponents : Component
{
    public void Click() => ProtocolNotify.OnChattingNoti(new()
    {
        ChannelType = ChannelType.GeneralChattingRoom,
        ChatMessage = new()
        {
            DateTime = Qel.Helpers.TimeHelper.GetUtcNow(),
            MessageType = 101,
            Title = "10",
            Text = "5",
            FromUserNick = "안녕",
        },
    });
}

/// <summary>Empty answers about achievements, for a developer to bind in place of a server.</summary>
public class LocalTestCase : Case
{
    public void OnAchievementRecordReq(AchievementRecordReq request) =>
        new AchievementRecordResp
        {
            UserId = request.UserId,
            List = [],
            Result = true,
        }.Post();

    public void OnAchievementInventoryReq(AchievementInventoryReq request) =>
        new AchievementInventoryResp { UserId = request.UserId, List = [], Result = true }.Post();
}
