/*
 * Passes chat lines between players who are online. Enter writes the room into the player's
 * ChatSeat, and a line for a room is taken only from somebody whose seat is in that room. Say
 * tidies and filters the text, then sends it by channel to the room, to everybody online, to one
 * partner or to the guild. Sample players talk when somebody enters and greet after his first
 * line, and Announce turns rare prizes into lines for everybody online.
 */
using Qel.Consts;

namespace Server.Features;

/// <summary>Numbered rooms, the guild's room, the megaphone and whispers. Lines are passed on and never kept.</summary>
internal sealed class Chat : Feature
{
    private const int FirstRoom = 1, LastRoom = 9999, LongestLine = 500, RareTier = 5, Korean = 0;

    /// <summary>What sample players answer to somebody's first line in a room.</summary>
    private static readonly (string English, string Korean)[] greetings =
        [("Hello, {0}!", "{0} 님, 안녕하세요!"), ("Welcome! Send me a friend request, I give every day.", "어서 오세요! 친구 신청 주시면 매일 선물 보낼게요.")];

    /// <summary>What sample players talk about before somebody comes in.</summary>
    private static readonly (string English, string Korean)[] talk =
    [
        ("Does anybody know where the Mayor got that hat?", "곰팡 시장님은 그 모자를 어디서 구했을까요?"),
        ("One more for the raid? We bring soup.", "레이드 한 분만 더 오세요! 수프 있어요."),
        ("My healer fell asleep in the maze again.", "제 힐러가 미궁에서 또 잠들었어요."),
        ("Tip: a guardian in the front line saves a lot of bandages.", "팁: 앞줄에 수호 영웅을 세우면 붕대가 남아요."),
        ("The baker has honey biscuits today!", "오늘 빵집에 꿀 비스킷 나왔어요!"),
        ("I only wanted to see the lighthouse. Now I have a duck.", "등대만 보려고 했는데 오리가 생겼어요."),
        ("Trading lantern oil for good advice.", "등불 기름이랑 좋은 조언 바꾸실 분?"),
        ("Ten stars in chapter two. I may cry.", "2장에서 별 열 개 모았어요. 눈물이 나네요."),
    ];

    protected override void Open()
    {
        On<ChattingSubscribeReq>(Enter);
        On<ChattingUnsubscribeReq, ChattingUnsubscribeResp>(static (_, _) => { });
        On<ChattingReq>(Say);
        When<Received>(Announce);
        // Room 0 takes him out of the listeners, and he must enter again before he can speak in a
        // room.
        When<LoggedOut>(static (player, _) => player.Own<ChatSeat>().Room = 0);
    }

    private ChattingSubscribeResp Enter(Player player, ChattingSubscribeReq request)
    {
        if (request.ChannelType == ChannelType.GuildChattingRoom) player.RequireGuild();
        var answer = new ChattingSubscribeResp { ChannelType = request.ChannelType };
        // Only the general channel has numbered rooms; for the others the seat stays as it is.
        if (request.ChannelType != ChannelType.GeneralChattingRoom) return answer;
        Require(request.SubId is >= 0 and <= LastRoom, ResultCode.ChatChannelNotExists);
        var seat = player.Own<ChatSeat>();
        // A request for room 0 lands in room 1.
        answer.SubId = Math.Max(FirstRoom, request.SubId);
        // Must run before the seat is overwritten, since it compares with the old room. Entering
        // the same room again brings no new talk and keeps IsGreeted; another room clears it, so
        // the next line there is greeted.
        if (seat.Room != answer.SubId) LetHearTalk(player, answer.SubId, request.PreferredLanguage);
        (seat.IsGreeted, seat.Room, seat.Language) = (seat.IsGreeted && seat.Room == answer.SubId, answer.SubId, request.PreferredLanguage);
        return answer;
    }

    private ChattingRes Say(Player player, ChattingReq request)
    {
        // Line breaks become single spaces and empty lines vanish: "a", two breaks and "b" give "a
        // b". The length is checked on the result, so a text of nothing but breaks is refused as
        // empty.
        string text = string.Join(' ', request.Text.ReplaceLineEndings("\n").Split('\n', StringSplitOptions.RemoveEmptyEntries));
        Require(text.Length is > 0 and <= LongestLine, ResultCode.ChatTextLengthLimit);
        var line = Line(player, MessageType.TextMessage, Realm.ChatSlang.Filter(text));
        switch (request.ChannelType)
        {
            case ChannelType.GeneralChattingRoom:
                SayInRoom(player, request.SubId, line);
                break;
            case ChannelType.Broadcast:
                // The megaphone costs an item and doesn't touch the line count.
                player.Pay(ItemCode.Megaphone, 1, Reason.ItemUse);
                Pass(Players.Online, ChannelType.Broadcast, line);
                break;
            case ChannelType.Whisper:
                // Counted before the partner is looked up, so a whisper to somebody who isn't
                // there counts too.
                CountLine(player.Own<ChatSeat>());
                var partner = Players.Find(request.SubId) is { IsOnline: true } there ? there : throw Refuse(ResultCode.ChatUserNotExists);
                // The sender gets his own line back. Distinct keeps a whisper to oneself from
                // arriving twice.
                Pass(new[] { player, partner }.Distinct(), ChannelType.Whisper, line);
                break;
            case ChannelType.GuildChattingRoom:
                CountLine(player.Own<ChatSeat>());
                player.RequireGuild().Say(MessageType.TextMessage, player, text: line.Text);
                break;
            default: throw Refuse(ResultCode.ChatChannelNotExists);
        }
        return new() { ChannelType = request.ChannelType, SubId = request.SubId, UseItem1 = request.UseItem1 };
    }

    private void SayInRoom(Player player, long room, ChatMessage line)
    {
        var seat = player.Own<ChatSeat>();
        // Without the test for 0, a player in no room could speak by naming room 0.
        Require(seat.Room > 0 && seat.Room == room, ResultCode.IllegalCondition);
        CountLine(seat);
        var listeners = Players.Online.FindAll(other => other.Own<ChatSeat>().Room == room);
        Pass(listeners, ChannelType.GeneralChattingRoom, line);
        if (seat.IsGreeted) return;
        seat.IsGreeted = true;
        var samples = Players.Samples;
        // The room picks who greets: with 10 samples, room 1 gives 10 / 3 = 3, and samples 3 and 4
        // speak. The remainder is at most the count less two, which leaves one speaker for each of
        // the two greetings. With no samples Math.Max avoids a division by zero and nobody greets.
        foreach (var (sample, words) in samples.Skip((int)(room * samples.Count / 3 % Math.Max(1, samples.Count - 1))).Zip(greetings))
        {
            string text = string.Format(seat.Language == Korean ? words.Korean : words.English, player.Profile.Nickname);
            Pass(listeners, ChannelType.GeneralChattingRoom, Line(sample, MessageType.TextMessage, text));
        }
    }

    private void LetHearTalk(Player player, long room, short language)
    {
        const int Lines = 4, MinutesApart = 3;
        var samples = Players.Samples;
        // Room and day choose where the talk starts: room 1 on day 10 gives 4 * 11 = 44, and 44 %
        // 8 = 4, so entries 4 to 7 are heard. The next room or the next day moves on by four.
        long first = Lines * (room + Now.DayOfYear);
        for (int i = 0; i < Math.Min(Lines, samples.Count); i++)
        {
            var words = talk[(first + i) % talk.Length];
            var line = Line(samples[(int)((first + i) * 7 % samples.Count)], MessageType.TextMessage, language == Korean ? words.Korean : words.English);
            // Dated back by 12, 9, 6 and 3 minutes, so the talk seems to have gone on before he
            // came.
            line.DateTime = Now.AddMinutes((i - Lines) * MinutesApart);
            Pass([player], ChannelType.GeneralChattingRoom, line);
        }
    }

    /// <summary>The client stops at the same count, so only one that doesn't is ever refused.</summary>
    private void CountLine(ChatSeat seat)
    {
        // The span is fixed, not sliding: it starts with the first line after the last span has
        // ended. A new seat has the earliest date here, so its first line starts one.
        if (Now >= seat.CountsUntil) (seat.CountsUntil, seat.Lines) = (Now.AddSeconds(ChatConst.CheckTime), 0);
        // Raised before the check, so refused lines count as well until the span ends.
        Require(++seat.Lines <= ChatConst.CheckChatReqCount, ResultCode.ChattingBanned);
    }

    private void Announce(Player player, Received deed)
    {
        var kind = deed.Reason switch
        {
            Reason.TreasureHeroPurchase or Reason.TreasureUnlimitSelect => MailType.HeroSummon,
            Reason.TreasureEquipPurchase => MailType.EquipAlchemy,
            Reason.TreasureAccessoriesPurchase => MailType.AccAlchemy,
            _ => MailType.None,
        };
        // A summons announces only units and alchemy only items; whatever else such a purchase
        // yields is passed over. The tier is looked up last, once the kind fits.
        if (kind == MailType.None || deed.Prize.IsUnit != (kind == MailType.HeroSummon) || TierOf(deed.Prize) < RareTier) return;
        // The line carries figures instead of words: the kind as message type, the count as text
        // and the prize's index as title.
        var line = Line(player, (byte)kind, $"{deed.Prize.Count}");
        line.Title = $"{deed.Prize.Index}";
        Pass(Players.Online, ChannelType.GeneralChattingRoom, line);
    }

    /// <summary>
    /// An item that isn't equipment has tier 0 and so is never announced.
    /// </summary>
    private static int TierOf(Prize prize) => prize.IsUnit ? UnitTable.GetData(prize.Index).Tier
        : ItemTable.GetData(prize.Index) is { eItemType: ItemType.Equipment } item ? EquipItemTable.GetData(item.TypeValue).ItemTier : 0;

    private ChatMessage Line(Player from, byte kind, string text) =>
        new() { FromUserId = from.Id, FromUserNick = from.Profile.Nickname, MessageType = kind, Text = text, DateTime = Now };

    /// <summary>
    /// Each listener gets his own notice, but all share one ChatMessage, so a line must be complete
    /// before it is passed.
    /// </summary>
    private static void Pass(IEnumerable<Player> listeners, byte channel, ChatMessage line)
    {
        foreach (var listener in listeners) listener.Push(new ChattingNoti { Result = true, ChannelType = channel, ChatMessage = line });
    }
}

/// <summary>
/// Starts out in no room and ungreeted, and isn't written to disk.
/// </summary>
[Saved("chat seat", OnDisk = false)]
internal sealed class ChatSeat
{
    /// <summary>0: in none.</summary>
    public long Room { get; set; }
    public short Language { get; set; }
    public bool IsGreeted { get; set; }
    public int Lines { get; set; }
    public DateTime CountsUntil { get; set; }
}
