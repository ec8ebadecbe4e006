using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using Battle = Qel.Logics.Battle;
using User = Qel.Logics.User;

// The panel follows what happens to the party.
public partial class uBattleEntry_Raid
{
    private const int NewLeaderTitle = 1300366, NewLeaderText = 1300367;

    /// <summary>The screen is covered while the others are awaited. In a party of friends the player can still change his mind.</summary>
    public void SetReadyBlock(bool isReady)
    {
        if (!isReady) UIManager.CloseUI(eUIType.lobby_ReadyBlock);
        else UIManager.OpenUI<uReadyBlock>(eUIType.lobby_ReadyBlock, block =>
        {
            if (block != null && !isSoloRaid_) block.WaitForOthers(IsMatched || !Multiplay.NewNetworkServer ? null : Logic.TakeBackReady);
        });
    }

    protected override void OnEnabled()
    {
        Listen<DungeonDifficulty>(OnDungeonDifficulty);
        Listen<BattleEntry>(OnBattleEntry);
        Listen<RaidUserPartyLeave>(OnUserPartyLeave);
        Listen<GuildRaidEvent>(OnGuildRaidEvent);
        Listen<RaidUserPartyLeaderChange>(OnUserPartyLeaderChange);
        Listen<RaidUserPartyMatchResult>(OnUserPartyMatchResult);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void ApplyReadyState()
    {
        var me = Battle.instance.GetMyInfo();
        if (me is null) QelDebug.Log("Battle My player Info is null!");
        SetReadyBlock(me is { IsReady: true });
        ShowButtons(me is not { IsReady: true });
        bossInfoButton_.SetActive(me is not { IsReady: true });
    }

    private void OnDungeonDifficulty(DungeonDifficulty chosen)
    {
        if (chosen.DungeonType is DungeonType.Raid or DungeonType.Guild_Raid) Refresh();
    }

    private void OnBattleEntry(BattleEntry message)
    {
        if (message.Notify == BattleEntry.eNotify.WaitForMultiplayGameStart) StartTask(CoWaitForMultiplayGameStart());
        if (message.Notify != BattleEntry.eNotify.PartyMemberReady) return;
        if (message.CasterID == User.MyId) ApplyReadyState();
        Logic.OnStartRaid();
    }

    private void OnUserPartyLeave(RaidUserPartyLeave news)
    {
        if (news.leaveUserID == User.MyId) return;
        if ((!IsMatched && news.leaveUserID != Battle.instance.LeaderID) || Multiplay.RoomState == MultiplayRoomStateType.AllReady)
        {
            ApplyReadyState();
            return;
        }
        SetReadyBlock(false);
        uPopupCommon.OpenUI(PopupType.Default, IsMatched ? Texts.MemberLeft : Texts.LeaderLeft, static _ =>
        {
            Raid.instance.ClearUserParty();
            GuildRaid.instance.ClearUserParty();
            BattleEntry.OnBack();
        });
    }

    private void OnUserPartyMatchResult(RaidUserPartyMatchResult _) => ApplyReadyState();

    private void OnUserPartyLeaderChange(RaidUserPartyLeaderChange _)
    {
        if (!IsMatched && Battle.instance.GetPlayerInfo(Battle.instance.LeaderID) is { } leader)
            uPopupCommon.OpenUI(
                PopupType.TitleConfirm,
                string.Format(NewLeaderText.zorSystemString(), leader.UserProfile.Nickname.AsPlain()),
                title: NewLeaderTitle
            );
    }

    private void OnGuildRaidEvent(GuildRaidEvent news)
    {
        if (news.eventType is GuildRaidEvent.EventType.GuildRaidDeActive or GuildRaidEvent.EventType.GuildRaidCalculate)
            Dialog.Note(GuildRaidOverText);
    }
}
