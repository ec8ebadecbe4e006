/*
 * Keeps one list of chat lines in memory and hands a copy of it to whoever subscribes or asks for
 * it. Say checks a line, numbers it, adds it to the list and sends it out through the delegate
 * given to the constructor. A room number is only echoed back, so the lines are the same whatever
 * room is named.
 */
using Halvex;
using Qel.Shared;
using Server.Lobby;
using Server.Players;

namespace Server.Features;

/// <summary>One open room and whispers to nobody: enough to see one's own lines and those of others who are here.</summary>
internal sealed class Chat(Action<Func<Event>> pushToAll) : IFeature
{
    private const int Room = 1, Kept = 50, LongestLine = 200;

    private readonly List<ChatMessage> lines = [];
    private int sequence;

    public void Open(Desk desk)
    {
        desk.On<ChattingSubscribeReq>((_, r) => r.ChannelType == ChannelType.GuildChattingRoom
            ? throw new RefusedException(ResultCode.GuildNoUser)
            : new ChattingSubscribeResp { Result = true, ChannelType = r.ChannelType, SubId = r.SubId > 0 ? r.SubId : Room, Messages = [.. lines] });
        desk.On<ChattingUnsubscribeReq, ChattingUnsubscribeResp>((_, _) => { });
        desk.On<ChattingMessageListReq>((_, _) => new ChattingMessageListResp { Result = true, Messages = [.. lines] });
        desk.On<ChattingReq>(Say);
    }

    private ChattingRes Say(Player player, ChattingReq request)
    {
        // Both checks come before the sequence is raised, so a refused line uses up no number.
        if (request.ChannelType != ChannelType.GeneralChattingRoom) throw new RefusedException(ResultCode.NotReady);
        if (request.Text.Length is 0 or > LongestLine) throw new RefusedException(ResultCode.InvalidParameter);
        var line = new ChatMessage
        {
            Sequence = ++sequence, FromUserId = player.Id, FromUserNick = player.Profile.Nickname, Text = request.Text, DateTime = DateTime.UtcNow,
        };
        lines.Add(line);
        // One call adds one line, so dropping one is enough: the 51st pushes out the oldest.
        if (lines.Count > Kept) lines.RemoveAt(0);
        pushToAll(() => new ChattingNoti { Result = true, ChannelType = request.ChannelType, SubId = request.SubId, ChatMessage = line });
        return new ChattingRes { Result = true, ChannelType = request.ChannelType, SubId = request.SubId };
    }
}
