using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using ErrorType = Qel.Logics.GuildWar.ErrorType;
using FormationInfo = Qel.View.Action.Formation.FormationInfo;

public partial class uGuildWar_Field
{
    private const int NotNowText = 11361, NoDefenceText = 11336, JoinText = 11337, WithdrawText = 11338, JoinedText = 11398;
    private const int WithdrawnText = 11399;
    private const int AlwaysText = 11472, NoMoreText = 11475, AlwaysOnText = 11473, AlwaysOffText = 11474;
    private const int LeadersMissingText = 11352, RegisterText = 11350, UnregisterText = 11438, UnregisteredText = 11401;

    private static bool IsMaster => Guild.instance.MyGuildRecord?.MasterUserId == Qel.Logics.User.MyId;

    public void OnClickDefence_SetParty()
    {
        if (GuildWar.AttendAble)
            GuildWar.GetDefencePartyList(
                static () => Form(FormationInfo.PartyKind.GuildWar_Defence),
                Qel.Logics.User.MyId,
                GuildWar.MyGuildId
            );
        else if (GuildWar.Myinfo is { } me)
            WarWindows.ShowMember(me.uid, true);
        else
            Dialog.Note(WarTexts.NoEntrantText);
    }

    public void OnClickDefence_Organization() =>
        Reloaded<uGuildWar_OrganizationPopup>(eUIType.lobby_guildWarOrganizationPopup, static popup => popup.Init());

    public void OnClickDefence_SetLeaders()
    {
        if (CheckMinEntryMember())
            Reloaded<uGuildWar_OrganizationSettingPopup>(eUIType.lobby_guildWarOrganizationSettingPopup, static _ => { });
    }

    public void OnClickDefence_ChangeGeneral()
    {
        if (IsMaster) Reloaded<uGuildwar_ChangeCommander>(eUIType.lobby_guildwarChangeCommanderPopup, static popup => popup.Init());
        else Dialog.Note(WarTexts.MasterOnlyText);
    }

    public void OnClickAttendGuildWar()
    {
        if (!GuildWar.AttendAble) Dialog.Tell(NotNowText);
        else if (GuildWar.GetMyParty(0).IsEmpty) Dialog.Note(NoDefenceText);
        else Dialog.Ask(GuildWar.IsAttend ? WithdrawText : JoinText,
            () => GuildWar.ToggleAttend(result => Report(result, GuildWar.IsAttend ? JoinedText : WithdrawnText)));
    }

    public void OnClickAutoRegistMatching()
    {
        if (!GuildWar.HasAuthority) return;
        Dialog.Ask(GuildWar.IsAutoRegistMatch ? NoMoreText : AlwaysText,
            () => GuildWar.ToggleAutoRegistMatching(result => Report(result, GuildWar.IsAutoRegistMatch ? AlwaysOnText : AlwaysOffText)));
    }

    public void OnClickRegistMatching()
    {
        if (!CheckMinEntryMember()) return;
        if (!GuildWar.MatchRegistAble) Dialog.Tell(NotNowText);
        else if (!GuildWar.IsRegistMatch && GuildWar.LacksLeaders) OfferPlacement();
        else if (!GuildWar.instance.CheckEnoughEntry()) Dialog.Note(GuildWar.TooFewText);
        else Dialog.Ask(GuildWar.IsRegistMatch ? UnregisterText : RegisterText,
            () => GuildWar.ToggleRegistMatching(result => Report(result, GuildWar.IsRegistMatch ? RegisteredText : UnregisteredText)));
    }

    public void OnClickAttack_PartySetup()
    {
        if (HasOpponent())
            GuildWar.GetAttackPartyList(
                static () => Form(FormationInfo.PartyKind.GuildWar_Attack)
            );
    }

    public void OnClickAttack_CurrentScore()
    {
        if (HasOpponent())
            GuildWar.GetCurrentAttackScore(static _ =>
                WarWindows.Open<uGuildWar_AttackScorePopup>(eUIType.lobby_guildWarAttackScorePopup, static popup => popup.Init())
            );
    }

    public void OnClickAttack_Battlehistory()
    {
        if (!HasOpponent()) return;
        GuildWar.GetGuildWarTargetAttackBattleLog(
            0,
            GuildWar.MyGuildId,
            static (_, logs) => WarWindows.Open<uGuildWar_BattleLogPopup>(eUIType.lobby_guildlWarBattleLogPopup, popup => popup.Init(logs))
        );
    }

    public void OnClick_Refresh()
    {
        if (refreshInterval > 0) WarWindows.TellRefreshWait(refreshInterval);
        else GuildWar.GetAllDefenceParties(_ =>
        {
            GuildWarStateUpdate.TempInstance.BroadCast();
            refreshInterval = Qel.Consts.GuildConst.GuildWarRefreshTime;
        });
    }

    private static bool CheckMinEntryMember()
    {
        bool enough = GuildWar.MyGuildJoinCount >= WarRules.LeastMembers;
        if (!enough) Dialog.Tell(TooFew);
        return enough;
    }

    private static bool HasOpponent()
    {
        if (!GuildWar.IsMatched) Dialog.Note(WarTexts.NoOpponentText);
        return GuildWar.IsMatched;
    }

    private static void Form(FormationInfo.PartyKind kind) =>
        Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.FormationView, new FormationInfo(kind, eMainViewType.GuildWarFieldView));

    private static void Reloaded<T>(eUIType popup, Action<T> opened)
        where T : UIBase => GuildWar.GetAllDefenceParties(_ => WarWindows.Open(popup, opened));

    private void OfferPlacement() => Dialog.Ask(LeadersMissingText, () => GuildWar.SetAutoLeaderAndMatching(_ => OnRefresh()));

    private void Report(int result, int successText)
    {
        switch ((ErrorType)result)
        {
            case ErrorType.Success: Dialog.Note(successText); break;
            case ErrorType.NotEnoughEntry: Dialog.Tell(GuildWar.TooFewText); break;
            case ErrorType.NotSetupLeaders when GuildWar.MatchRegistAble: OfferPlacement(); break;
            case ErrorType.NotForTime: Dialog.Tell(NotNowText); break;
        }
        OnRefresh();
    }
}
