using Qel.Objects;
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <remarks>Whom the player may fight, the best first. Friendly matches and the maze put their one opponent here too.</remarks>
public partial class OccupyPvP
{
    public const int BlockedText = 1090002;
    private const int RenewalWaitKey = 1748, MovedOnText = 1090003;

    private readonly List<PvPPlayer> players = [];

    /// <summary>0 for nobody.</summary>
    public long SelectedPVPPlayerId { get; private set; }
    public AsyncFriendlyPvPInfoResp? TargetFriendlyInfo { get; set; }

    /// <summary>The opponents were renewed a moment ago, and can't be again yet.</summary>
    public bool IsResetRenewal { get; set; }
    public float ResetTime { get; private set; }
    public float RenewalWait => (float)Global.Value(RenewalWaitKey) - ResetTime;

    public override void OnUpdate(float deltaTime)
    {
        if (!IsResetRenewal) return;
        ResetTime += deltaTime;
        if (RenewalWait > 0) return;
        (ResetTime, IsResetRenewal) = (0, false);
        QelNotify.Lobby.OccupyPvPRenewalButtonUpdate.TempInstance.BroadCast();
    }

    public static void RequestPVPMatching(Action<PvPMatchResp?>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestPVPMatching, callback);

    public static void ReceivePVPMatching(PvPMatchResp resp)
    {
        if (!resp.Result) return;
        CleanUp();
        TakeRank(resp.MyRank);
        foreach (var info in (resp.MatchingList ?? []).OrderBy(static info => info.Ranking)) instance.AddPVPPlayer(info);
    }

    public void AddPVPPlayer(OccupyPvPMatchingInfo info) => players.Add(new(info));
    public void AddPVPPlayer(PlayerProfile profile) => players.Add(new(profile));

    public void ClearPVPPlayers()
    {
        players.Clear();
        (TargetFriendlyInfo, SelectedPVPPlayerId) = (null, 0);
    }

    public int GetPVPPlayerCount() => players.Count;
    public PvPPlayer? GetPVPPlayer(int index) => players.ElementAtOrDefault(index);
    public PvPPlayer? GetPVPPlayerByID(long id) => players.Find(player => player.Id == id);
    public PvPPlayer? GetSelectedPlayer() => SelectedPVPPlayerId == 0 ? null : GetPVPPlayerByID(SelectedPVPPlayerId);
    public List<Objects.Hero?>? GetSelectedPlayerHeroes() => GetSelectedPlayer()?.Heroes;

    /// <returns>His id; -1, and nothing changes, where there is nobody.</returns>
    public long SelectPVPPlayer(int index) => GetPVPPlayer(index) is { } player ? SelectedPVPPlayerId = player.Id : -1;

    public void SelectPVPLastPlayer() => SelectPVPPlayer(players.Count - 1);

    public void AddHeroListForLoad(List<int> units) =>
        units.AddRange((GetSelectedPlayerHeroes() ?? []).OfType<Objects.Hero>().Select(static hero => hero.HeroUnit));

    public void PVPStart(int partyIndex) =>
        ClientCoroutine.Start(ProtocolLobby.RequestPVPStart, partyIndex, (Action<Response>)EnterPVPBattle);

    private void EnterPVPBattle(Response answer)
    {
        if (answer is not PvPStartResp { Result: true } start || GetSelectedPlayer() is not { } opponent)
        {
            OnStartRefused(answer);
            return;
        }
        var battle = Battle.instance;
        battle.ClearPlayerData();
        battle.AddMyInfo();
        var other = battle.AddPlayer(0, opponent, [], []);
        if (start.Skills is not null) battle.SetSkills(other, start.Skills);
        battle.GameToken = start.GameToken;
        if (Flag.IsOn(eFlag.continuousBattle)) ContinuousBattle.instance.HideBattleContinuousWaitUI();
        ProtocolLobby.EnterBattle(eMainViewType.BattlePvPView, false);
    }

    private static void OnStartRefused(Response answer)
    {
        int? excuse =
            answer is PvPStartResp { BlockType: not 0 } ? BlockedText
            : answer.ResultCode == ResultCode.NotFoundMatchTarget ? MovedOnText
            : null;
        if (!Flag.IsOn(eFlag.continuousBattle))
        {
            if (excuse is null) return;
            Dialog.Note(excuse.Value);
        }
        ReMatchOccupyPvP.TempInstance.BroadCast();
    }
}
