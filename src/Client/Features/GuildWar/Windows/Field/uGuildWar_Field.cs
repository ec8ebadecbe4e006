using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using eInfoType = uUserBaseInfo.eInfoType;

/// <summary>Over the map of the war: both guilds, the phase, and what the player can do in it.</summary>
[Template("uis/kor/lobby/lobby_guildwarbattlefield"), Window(eUIType.lobby_guildWarBattleField, UILoadInfo.ParamFlag.main)]
public partial class uGuildWar_Field : UIBase
{
    private const int GatheringText = 11301, PlacementText = 11320, OwnDefenceText = 11451;
    private const int TooFewText = 11329, EnoughText = 11330, RegisteredText = 11331, PostText = 11484, NoPostText = 11483;
    private const int ListsClosedText = 11466, LeaveUnregisteredText = 11511;

    private static string TooFew => ResultTexts.Format(TooFewText, WarRules.LeastMembers);

    private ZORGlint? attendFX_, registMatchFX_, autoRegistMatchFX_;
    private int refreshInterval;

    public uGuildWar_WarStateInfoPannel MyGuildInfo => infos[0];
    public uGuildWar_WarStateInfoPannel OppGuildInfo => infos[1];

    public override void OnShowUI()
    {
        base.OnShowUI();
        (MyGuildInfo.Colour, OppGuildInfo.Colour) = (WarLooks.Ours, WarLooks.Theirs);
        remainTime_.DyeSheet(WarLooks.FieldColour);
        entryInfo.DyeSheet(WarLooks.Colour);
        Init();
        RegistEvent();
        if (GuildWar.WarState > GuildWar.MemberPairing && GuildWar.Myinfo is null && !GuildWar.instance.isNotJoinMembersFlag)
        {
            GuildWar.instance.isNotJoinMembersFlag = true;
            Dialog.Tell(ListsClosedText);
        }
        if (GuildWar.IsDirty) GuildWar.GetCurrentAttackScore(_ => OnRefresh());
        OnValueChange(new(scrollDensity, 0), scrollDensity);
    }

    public override void OnHideUI()
    {
        foreach (var marker in flagButton) Destroy(marker.SceneObject);
        flagButton.Clear();
        OnCloseInfo();
        beyond = 0;
        ListenNoMore();
        base.OnHideUI();
    }

    public void Init()
    {
        SetBaseUI();
        OnRefresh();
        CheckGuildWarState();
    }

    public override void SetBaseUI()
    {
        uContentTopFrame.SetContent(
            WarTexts.TitleText.zorLevelString(),
            SortingOrder,
            true,
            OnClose,
            0,
            isDark: true,
            TitleIcons.Of(WarTexts.TitleText)
        );
        uUserBaseInfo.Change(
            eInfoType.Gold
                | eInfoType.Dia
                | eInfoType.Mail
                | eInfoType.Home
                | eInfoType.ResourceInfo
                | eInfoType.Chat
                | eInfoType.GuildWarCoin
                | (GuildWar.IsWarTime ? eInfoType.GuildWarTicket : 0)
        );
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        if (GuildWar.MatchRegistAble && GuildWar.HasAuthority && !GuildWar.IsRegistMatch)
            Dialog.Ask(LeaveUnregisteredText, Leave, SetBaseUI);
        else
            Leave();
    }

    private void Leave()
    {
        scrollDensity = 0;
        UIManager.CloseUI(this);
        WarWindows.Go(eMainViewType.GuildWarView);
    }

    private void RegistEvent()
    {
        Listen<GuildWarNotiEvent>(OnGuildWarNotiEvent);
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
        Listen<GuildwarFieldSpotMakeEvent>(OnSpotUIMakeEvent);
        Listen<GuildwarFieldSpotEnterEvent>(OnEnterSpot);
        Listen<GuildWarEntrySlotAction>(OnEntrySlotAction);
        Listen<GuildWarStateUpdate>(_ => OnRefresh());
    }

    private void OnRefresh()
    {
        if (this == null) return;
        SetLayout();
        SetFX();
    }

    private void SetLayout()
    {
        bool fights = GuildWar.IsWarTime;
        int members = GuildWar.AttendAble ? GuildWar.MyGuildReadyCount : GuildWar.MyGuildJoinCount;
        int score = fights ? GuildWar.MyRoundInfo?.Score ?? 0 : GuildWar.MyGuildRankScore,
            theirs = fights ? GuildWar.OppRoundInfo?.Score ?? 0 : 0;
        MyGuildInfo.Init(
            Guild.instance.MyGuildRecord ?? new(),
            GuildWar.instance.MyGuildRank,
            members,
            fights ? GuildWar.MyMembersList : [],
            score,
            theirs
        );
        if (!fights)
            OppGuildInfo.Init();
        else if (!GuildWar.IsMatched)
            OppGuildInfo.InitNotMatch();
        else
            OppGuildInfo.Init(
                GuildWar.OpponentGuildInfo,
                GuildWar.OpponentGuildRank,
                GuildWar.OppGuildBatchInfo.Count,
                GuildWar.OppMemberList,
                theirs,
                score
            );
        proceeding_.SetActive(fights && GuildWar.IsMatched);
        buttonSet_[0].SetActive(!fights);
        buttonSet_[1].SetActive(fights);
        if (fights) LayOutBattle();
        else LayOutPreparation(members);
        currentState_.text =
            GuildWar.WarState == GuildWarStatusType.None
                ? ""
                : (
                    fights ? Texts.Battle
                    : GuildWar.AttendAble ? GatheringText
                    : PlacementText
                ).zorSystemString();
        ShowTime();
    }

    private void LayOutBattle()
    {
        status_.text = !GuildWar.IsMatched ? ""
            : GuildWar.Myinfo is { } me ? ResultTexts.Format(PostText, GuildWar.CastleName(me.castle), WarTexts.Title(me))
            : NoPostText.zorSystemString();
        flagButton.ForEach(static marker => marker.Refresh());
        leaderChangeBtn.SetActive(IsMaster);
    }

    private void LayOutPreparation(int members)
    {
        var (gathers, places, commands) = (GuildWar.AttendAble, GuildWar.MatchRegistAble, GuildWar.HasAuthority);
        partySetupText_.SetSystemString(gathers ? GatheringText : OwnDefenceText);
        attendBtn.ShowIf(gathers);
        autoRegistBtn.ShowIf(gathers && commands);
        registBtn.ShowIf(places && commands);
        leaderBatchBtn.SetActive(places && commands);
        status_.text =
            members < WarRules.LeastMembers ? TooFew
            : (places && GuildWar.IsRegistMatch ? RegisteredText : EnoughText).zorSystemString();
    }

    private void SetFX()
    {
        Highlight(attendBtn, attendFxBg, ref attendFX_, GuildWar.IsAttend);
        Highlight(registBtn, registFxBg, ref registMatchFX_, GuildWar.IsRegistMatch);
        Highlight(autoRegistBtn, autoRegistFxBg, ref autoRegistMatchFX_, GuildWar.IsAutoRegistMatch);
    }

    private void Highlight(Transform button, SceneObject tick, ref ZORGlint? effect, bool isOn)
    {
        tick.SetActive(isOn);
        if (isOn && button.SceneObject.ActiveInHierarchy) ShowUIEffect(GlintManager.eEffectTag.GuildWarAttend, button, ref effect, 1);
        else HideUIEffect(effect);
    }

    private static void CheckGuildWarState()
    {
        if (
            GuildWar.WarState == GuildWarStatusType.None
            || GuildWar.IsWarTime && GuildWar.GetLeftTime(false) is not (> 0, not GuildWar.NoPhaseText)
        )
            WarWindows.ShowBattleEndPopup();
    }

    private void OnGuildWarNotiEvent(GuildWarNotiEvent message)
    {
        if (message.IsStart) Dialog.Tell(WarTexts.MovedOnText, Leave);
        else if (message.EventType == GuildWarNotiEvent.NotiType.GuildWarBattleEnd) WarWindows.ShowBattleEndPopup();
    }

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (tick.interval != 1) return;
        refreshInterval = Math.Max(0, refreshInterval - 1);
        ShowTime();
    }

    private void ShowTime()
    {
        if (GuildWar.GetLeftTime(false) is ( > 0 and var seconds, not GuildWar.NoPhaseText and var phase))
            (remainTime_.text, currentState_.text) = (Utill.DateTime(TimeSpan.FromSeconds(seconds)), phase.zorSystemString());
        else remainTime_.text = WarTexts.WaitingText.zorSystemString();
    }
}
