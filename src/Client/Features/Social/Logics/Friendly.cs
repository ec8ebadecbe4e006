using Host;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>A duel for nothing against another player's stored party, and the way back from it.</summary>
public class Friendly : BaseLogic<Friendly>
{
    private const int NoPreset = -1;

    private int prevPartyPresetIndex_ = NoPreset;

    public eMainViewType PrevViewType { get; private set; }

    public override void OnInit() => OnCleanUp();

    public override void OnCleanUp() => (PrevViewType, prevPartyPresetIndex_) = (eMainViewType.None, NoPreset);

    public void SetPrevViewType(eMainViewType viewType) => PrevViewType = viewType;

    public void SetPrevPartyPresetIndex() => prevPartyPresetIndex_ = Party.instance.GetPartyIndex(DungeonType.Friendly);

    public void RecoveryPartyPresetIndex(DungeonType dungeonType)
    {
        if (prevPartyPresetIndex_ == NoPreset) return;
        Party.instance.SetContentsPartyIndexChange(dungeonType, prevPartyPresetIndex_);
        prevPartyPresetIndex_ = NoPreset;
    }

    public void RequestAsyncFriendlyPvPInfo(long userId, Action? callback)
    {
        if (UIManager.IsBuilt(eUIType.lobby_FriendlyEnterPopup)) ClientCoroutine.Start(ProtocolLobby.RequestAsyncFriendlyPvPInfo, userId, callback);
        else uPopupSimple.ShowSimplePopup(TownWays.NotYet);
    }

    [Pending("the list of opponents of the occupation PvP, of which this player becomes the only one")]
    public void ResponseAsyncFriendlyPvPInfo(AsyncFriendlyPvPInfoResp resp, Action? callback)
    {
        Pending.Note();
        Battle.instance.ClearPlayerData();
        OccupyPvP.instance.PvPRank = (int)resp.MyRanking;
        callback?.Invoke();
    }

    [Pending("duels: the chosen opponent as a player of the battle")]
    public void AddFriendlyBattlePlayer() => Pending.Note();
}
