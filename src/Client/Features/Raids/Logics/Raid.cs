using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("raids")]
public class Raid : BaseLogic<Raid>
{
    [Pending("the drops of raids by rank")]
    public DungeonDropTable? GetRaidDungeonDropTable(DungeonTable dungeon) => DungeonDropTable.table_.FindData(dungeon.Droplink);

    [Pending("raids")]
    public void InitRaidBattle(Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("raids")]
    public void ReqMemberChangeInfo(byte partyIndex) => Pending.Note();

    /// <summary>How the room came about.</summary>
    public int MatchingType { get; set; }

    [Pending("the members of a room")]
    public void ClearUserParty() => Pending.Note();

    [Pending("raids")]
    public void OnUserPartyJoin(UserPartyJoin noti) => Pending.Note();

    [Pending("raids")]
    public void OnMultiPlayGameHeroPartyChangeNoti(MultiplayGameHeroPartyChangeNoti noti) => Pending.Note();

    /// <summary>Who was with the player in his last raid.</summary>
    public List<long> PrevRaidPartyUsers { get; } = [];

    [Pending("raids")]
    public void OnRequestLeaveParty(Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("raids")]
    public void StopAutoReady() => Pending.Note();

    public bool IsBattleStarted { get; set; }

    [Pending("raids")]
    public void OnRaidGameResult() => Pending.Note();

    [Pending("raids")]
    public void MultiplayGameStart() => Pending.Note();
}
