namespace Server.Features;

/// <summary>One open room and whispers to nobody: enough to see one's own lines and those of others who are here.</summary>
internal sealed class Chat : Feature
{
    private const int Room = 1, Kept = 50, LongestLine = 200;

    private List<ChatMessage> Lines => Store.Get<ChatRoom>(Room).Lines;

    protected override void Open()
    {
        On<ChattingSubscribeReq>((_, r) => r.ChannelType == ChannelType.GuildChattingRoom
            ? throw Refuse(ResultCode.GuildNoUser)
            : new ChattingSubscribeResp { ChannelType = r.ChannelType, SubId = r.SubId > 0 ? r.SubId : Room, Messages = [.. Lines] });
        On<ChattingUnsubscribeReq, ChattingUnsubscribeResp>((_, _) => { });
        On<ChattingMessageListReq>((_, _) => new ChattingMessageListResp { Messages = [.. Lines] });
        On<ChattingReq>(Say);
    }

    private ChattingRes Say(Player player, ChattingReq request)
    {
        if (request.ChannelType != ChannelType.GeneralChattingRoom) throw Refuse(ResultCode.NotReady);
        if (request.Text.Length is 0 or > LongestLine) throw Refuse(ResultCode.InvalidParameter);
        var line = new ChatMessage
        {
            Sequence = (Lines.LastOrDefault()?.Sequence ?? 0) + 1, FromUserId = player.Id, FromUserNick = player.Profile.Nickname,
            Text = request.Text, DateTime = Now,
        };
        Lines.Add(line);
        if (Lines.Count > Kept) Lines.RemoveAt(0);
        Realm.PushToAll(() => new ChattingNoti { Result = true, ChannelType = request.ChannelType, SubId = request.SubId, ChatMessage = line });
        return new ChattingRes { ChannelType = request.ChannelType, SubId = request.SubId };
    }
}

[Saved("chat room", OnDisk = false)]
internal sealed class ChatRoom
{
    public List<ChatMessage> Lines { get; set; } = [];
}
