/*
 * Starts guild requests as coroutines on the lobby protocol, and supplies texts for member grades
 * and emblem parts. Each request hands a protocol method and its arguments to Start; where there
 * is a callback, it travels along as the last argument.
 */
using Qel.Shared;
using static Halvex.Coroutine;

namespace Qel.Logics;

public partial class Guild
{
    public void RequestEditGuildName(string guildName) => Start(ProtocolLobby.RequestEditGuildName, guildName);

    public void RequestGuildAcceptJoinList(List<GuildUserRecord> memberRecords, bool isAccept, Action? callBack) =>
        Start(ProtocolLobby.RequestGuildAcceptJoinList, memberRecords, isAccept, callBack);

    public void RequestGuildInvitationUserList(Action? callBack) => Start(ProtocolLobby.RequestGuildInvitationUserList, callBack);

    private const int OutlineText = 4129;
    public int GuildSubCribeMemberCount { get => guildSubcribeMemberCount_; set => guildSubcribeMemberCount_ = value; }
    /// <summary>
    /// Goes through the member's Class; a user who is not a member gets the text of grade 0.
    /// </summary>
    public string GetGradeText(long userId) => GetGradeText(MemberOf(userId)?.Class ?? 0);

    /// <summary>
    /// An emblem type outside these three gives an empty text.
    /// </summary>
    public string GetEmblemTypeText(EmblemType type) => type switch
    {
        EmblemType.Symbol => Texts.EmblemSign.zorSystemString(),
        EmblemType.Background => Texts.EmblemGround.zorSystemString(),
        EmblemType.Outline => OutlineText.zorSystemString(),
        _ => "",
    };
}
