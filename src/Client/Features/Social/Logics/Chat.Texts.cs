/*
 * Turns chat records into the strings that the chat window and the preview show. SetTypeText runs
 * first, when a line is stored, and writes the finished words of a guild event into the record
 * itself. GetChatText, GetChatUserNickName and GetMessage then wrap text or name in colours and
 * labels. TextOf ties the two steps together: it passes guild events through as they are, since
 * their words are finished, and makes other text plain.
 */
using Host;
using Qel.Shared;
using ChatLine = Qel.Objects.Chat.ChatMessage;

namespace Qel.Logics;

// Whatever a player can have typed becomes plain here; the game's own colours are put around it.
public partial class Chat
{
    public const int GuildText = 9257, WhisperText = 9388;

    /// <summary>
    /// Text 990 is the base for grade words: GetNoticeMessage adds the grade to it, so tier 3 reads
    /// text 993.
    /// </summary>
    private const int GuildMember = 4252, colorCodeDefault_ = 990;

    /// <summary>Replaces what the server sent of a guild's event by its words.</summary>
    public void SetTypeText(ChatLine line)
    {
        // The record is changed in place, so this belongs to storing a line and is to run once. On
        // a second run the finished war text would be split as if it were still the server's
        // fields.
        var record = line.chatMessage;
        string name = record.FromUserNick.AsPlain();
        record.Text = record.MessageType switch
        {
            MessageType.GuildJoin => Words(4192, name),
            MessageType.GuildLeave => Words(4193, name),
            MessageType.GuildChangeMaster => Words(4371, name),
            MessageType.GuildKick => Words(Texts.Expelled, name),
            MessageType.GuildChangePosition => Words(
                4370,
                name,
                Words(
                    record.Value switch
                    {
                        1 => Texts.GuildMaster,
                        2 => Texts.ViceMaster,
                        3 => Texts.GuildManager,
                        _ => 4161,
                    }
                )
            ),
            MessageType.GuildRaidReady => Words(1300319),
            MessageType.GuildRaidStart => Words(1300320),
            MessageType.GuildRaidEnd => Words(record.Value == 1 ? 1300321 : 1300322),
            MessageType.GuildWarSituation => WarText(record.Text.AsPlain().Split(',')),
            _ => record.Text,
        };
    }

    /// <summary>
    /// The text goes in as an argument and not as part of the pattern, so braces that a player
    /// types are printed and not parsed.
    /// </summary>
    public string GetChatText(byte currentChannel, ChatLine line) =>
        string.Format(GetChatTextFormat(currentChannel, line, false), line.isNotice ? line.chatMessage.Text : TextOf(line.chatMessage));

    public string GetChatUserNickName(byte currentChannel, ChatLine line) =>
        string.Format(GetChatTextFormat(currentChannel, line, true), line.chatMessage.FromUserNick.AsPlain());

    /// <summary>The guild is green among the lines of the general room.</summary>
    public string GetChatTextFormat(byte currentChannel, ChatLine line, bool isNickName)
    {
        // The result is a pattern for string.Format. "{0}" leaves the text uncoloured.
        if (currentChannel != ChannelType.GeneralChattingRoom || line.channelType != ChannelType.GuildChattingRoom) return "{0}";
        string green = Utill.ToHtmlStringFormat(Color.Hex("00FF00"));
        // The colour is filled with the member text here, and the caller formats the outcome
        // again. The name therefore appears where the member text has its own {0}. Guild events
        // get the bare colour.
        return isNickName && !IsGuildMessageType(line.chatMessage.MessageType)
            ? string.Format(green, GuildMember.zorSystemString())
            : green;
    }

    public static string GetChannelText(eChannelType channel) => channel switch
    {
        eChannelType.Guild => $"<color=#64ff58>[{Words(GuildText)}]</color>",
        eChannelType.Whisper => $"<color=#EF34FF>[{Words(WhisperText)}]</color>",
        _ => "",
    };

    /// <summary>A line as the preview has it.</summary>
    public static string GetMessage(QelNotify.ChattingMsg message)
    {
        if (message.chatMessage is not { } record) return "";
        if (instance.IsSummonMessageType(record.MessageType)) return GetNoticeMessage(record);
        // The words of a guild event already contain the name, so no speaker is put before them.
        string speaker = instance.IsGuildMessageType(record.MessageType) ? "" : $"{record.FromUserNick.AsPlain()}: ";
        return $"{GetChannelText((eChannelType)message.channelType)} {speaker}{TextOf(record)}";
    }

    /// <summary>Who has summoned what.</summary>
    public static string GetNoticeMessage(Shared.ChatMessage record)
    {
        // The message type is also the key of the mail table, whose title is the pattern for the
        // line.
        if (MailTable.table_.FindData(record.MessageType) is not { } row) return "";
        _ = int.TryParse(record.Title, out int key);
        // These stand when a lookup fails: the error is logged and the line still appears, without
        // a name and with grade 1.
        var (name, grade) = ("", 1);
        // Title holds a unit's key below EquipAlchemy and an item's key from there on.
        if (record.MessageType < (int)MailType.EquipAlchemy)
        {
            if (UnitTable.table_.FindData(key) is { } unit) (name, grade) = (unit.Name.zorLevelString(), unit.Tier);
            else QelDebug.LogError($"unitTable is null -> index : ({key})");
        }
        else if (ItemTable.table_.FindData(key) is { } item)
        {
            name = item.ItemName.zorLevelString();
            if (EquipItemTable.table_.FindData(item.TypeValue) is { } piece) grade = piece.ItemTier;
            else QelDebug.LogError($"equipItemTable is null -> index : ({item.TypeValue})");
        }
        else QelDebug.LogError($"itemTable is null -> index : ({key})");
        return Words(row.MailTitle, record.FromUserNick.AsPlain(), record.Text.AsPlain(), name, Words(colorCodeDefault_ + grade));
    }

    private static string TextOf(Shared.ChatMessage record) =>
        instance.IsGuildMessageType(record.MessageType) ? record.Text : record.Text.AsPlain();

    /// <summary>
    /// Formats even without values, so a text with more placeholders than values throws a
    /// FormatException.
    /// </summary>
    private static string Words(int text, params object[] values) => string.Format(text.zorSystemString(), values);

    /// <summary>
    /// The first field chooses the sentence and the rest fill it. "3,5,Ann,Bob" gives text 11423
    /// with the name of castle 5, Ann and Bob; "7,0,0,0,2" gives 11425 with the word for defeat.
    /// Too few fields or an unknown castle end in the empty string.
    /// </summary>
    private static string WarText(string[] fields) => fields switch
    {
        ["1", ..] => Words(Texts.WonWithoutOpponent),
        ["2", ..] => Words(11422),
        ["3" or "4", var spot, var first, var second, ..] when Castle(spot) is { } castle => Words(
            fields[0] == "3" ? 11423 : 11424,
            castle,
            first,
            second
        ),
        ["5" or "6", var spot, ..] when Castle(spot) is { } castle => Words(fields[0] == "5" ? 11444 : 11445, castle),
        ["7", _, _, _, var grade, ..] => Words(
            11425,
            grade switch
            {
                "3" => Words(Texts.Drawn),
                "2" => Words(Texts.Defeat),
                "1" => Words(Texts.Victory),
                _ => "",
            }
        ),
        ["8", _, var name, ..] => Words(11500, name),
        _ => "",
    };

    /// <summary>
    /// Null for what doesn't parse as 0 to 255 and for a castle without rules, which makes the
    /// patterns above fail to match.
    /// </summary>
    private static string? Castle(string spot) =>
        byte.TryParse(spot, out byte id) ? WarRules.Castle((CastleType)id)?.CastleName.zorLevelString() : null;
}
