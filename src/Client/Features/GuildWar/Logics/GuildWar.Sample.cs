using Qel.Shared;

namespace Qel.Logics;

/// <summary>How the gallery sets up a war without a server.</summary>
public partial class GuildWar
{
    internal void TakeSide(bool isAlly, List<GuildWarMemberJoinInfo> members, List<GuildWarPartyInfo> parties)
    {
        if (isAlly) (myReadyMemberList, myJoinMemberList, myGuildBatchInfo) = (members, members, parties);
        else (oppGuildJoinMemberList, oppGuildBatchInfo) = (members, parties);
        CollectAll();
    }
}
