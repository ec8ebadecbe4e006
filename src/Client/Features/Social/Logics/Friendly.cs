using Qel.Shared;

namespace Qel.Logics;

/// <summary>A duel for nothing against another player's stored party, and the way back from it.</summary>
public class Friendly : BaseLogic<Friendly>
{
    private const int NoPreset = -1;

    /// <summary>The leader team, which the preset for a friendly match replaces as long as one is prepared.</summary>
    private int prevPartyPresetIndex_ = NoPreset;

    public eMainViewType PrevViewType { get; private set; }

    // The editor and its screens lead back to the preparations, and the result of the match still shows its party.
    public override void OnCreate() => QelNotify.EnterMainView.Regist(message =>
    {
        var view = ((QelNotify.EnterMainView)message).EnterView;
        if (!IsPreparing(view) && view != eMainViewType.BattlePvPView) RecoveryPartyPresetIndex(DungeonType.Friendly);
    });

    public override void OnInit() => OnCleanUp();

    public override void OnCleanUp() => (PrevViewType, prevPartyPresetIndex_) = (eMainViewType.None, NoPreset);

    public static bool IsPreparing(eMainViewType view) =>
        view
            is eMainViewType.BattleEntryView
                or eMainViewType.FormationView
                or eMainViewType.MasteryView
                or eMainViewType.HeroInfoView
                or eMainViewType.SpiritInfoView;

    public void SetPrevViewType(eMainViewType viewType) => PrevViewType = viewType;

    public void SetPrevPartyPresetIndex() => prevPartyPresetIndex_ = Party.instance.GetPartyIndex(DungeonType.Friendly);

    public void RecoveryPartyPresetIndex(DungeonType dungeonType)
    {
        if (prevPartyPresetIndex_ != NoPreset) Party.instance.SetContentsPartyIndexChange(dungeonType, prevPartyPresetIndex_);
    }

    public void RequestAsyncFriendlyPvPInfo(long userId, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestAsyncFriendlyPvPInfo, userId, callback);

    /// <summary>Makes the friend the only opponent of occupation, whose battle a friendly match borrows.</summary>
    public void ResponseAsyncFriendlyPvPInfo(AsyncFriendlyPvPInfoResp resp, Action? callback)
    {
        var pvp = OccupyPvP.instance;
        Battle.instance.ClearPlayerData();
        pvp.ClearPVPPlayers();
        pvp.AddPVPPlayer(resp.PvPMatchingInfo ?? new());
        (pvp.TargetFriendlyInfo, pvp.PvPRank) = (resp, (int)resp.MyRanking);
        pvp.SelectPVPPlayer(0);
        callback?.Invoke();
    }

    public void AddFriendlyBattlePlayer()
    {
        var (pvp, battle) = (OccupyPvP.instance, Battle.instance);
        if (pvp.GetSelectedPlayer() is not { } opponent || battle.GetPlayerInfo(opponent.Id) is not null) return;
        var player = battle.AddPlayer(0, opponent, [], []);
        if (pvp.TargetFriendlyInfo?.Skills is { } skills) battle.SetSkills(player, skills);
    }
}
