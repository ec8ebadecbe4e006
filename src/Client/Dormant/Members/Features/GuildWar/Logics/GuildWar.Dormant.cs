/*
 * Answers lookups for the guild war, from insignia and ready members to castle rules and the
 * calculation period. Missing members or rule rows give None, null or 0 instead of failing.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

public partial class GuildWar
{
    public byte MyInsignia => (byte)(Myinfo?.insigniaType ?? InsigniaType.None);
    public List<GuildWarMemberJoinInfo> OppGuildJoinList => oppGuildJoinMemberList;
    /// <summary>
    /// A negative index or one past the end gives null.
    /// </summary>
    public static GuildWarMemberJoinInfo? GetReadyMember(int index) => MyReadyList.ElementAtOrDefault(index);
    public static int GetGroupIdByCastleType(CastleType type) => WarRules.Castle(type)?.GroupID ?? 0;

    public static MilitaryType FindMilitaryType(CastleType castle, int position) =>
        WarRules.Post(castle, position)?.eMilitaryType ?? MilitaryType.None;

    public static List<long> MyDefensePartyHeroIDs => MyDefenceParty.HeroList();
    public string MyGuildRankStr => WarTexts.Rank(MyGuildRank);

    /// <summary>
    /// The count check comes first, so without an entry for NextRound the answer is false and no
    /// time is compared. The clock is read once for both limits, and both limits count as inside.
    /// </summary>
    public static bool IsCalculateTime() =>
        instance.timeList_.Count > NextRound
        && TimeHelper.GetUtcNow() is var now
        && GetCurrentSeasonCloseTime() <= now
        && now <= GetNextSeasonOpenTime();
}
