/*
 * Exposes Entries as the guild's member records, without copying them here.
 */
using Qel.Shared;

public partial class uGuildMemberSlotListBase
{
    public List<GuildUserRecord> MemberList => Entries;
}
