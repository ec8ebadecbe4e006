using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The score of this round: of both guilds, and of each member of the player's.</summary>
[Template("uis/kor/lobby/lobby_guildwarattackscorepopup")]
public partial class uGuildWar_AttackScorePopup : RenewedWarPopup<GuildWarScorePopupRenewalUpdate>, ILook
{
    public enum TabType { Score, Member, MAX }

    [Ui] private List<Toggle> tabs_;
    [Ui] private List<SceneObject> content;
    [Ui] private List<uGuildWar_InfoPanel> guildInfos;
    [Ui] private uGuildWar_AttackScoreList scoreList_;
    private TabType onTab;

    protected override GuildWar.Renewal Renewal => GuildWar.instance.ScorePopup;

    Box ILook.Look() =>
        Popup(
            PopupSize.Full,
            Title("title"),
            OnClose,
            Row(Tabs(out tabs_, OnChangeTab, ["score", "members"]), RefreshButton()),
            Layers(
                    Several(
                        out content,
                        (int)TabType.MAX,
                        (out page, tab) =>
                            (tab == (int)TabType.Score ? Grid(2, Several(out guildInfos, 2)) : Column(Widget(out scoreList_).Grow())).As(
                                out page
                            )
                    )
                )
                .Height(428)
        );

    public void Init()
    {
        OnChangeTab((int)TabType.Score);
        tabs_.ShowFirst();
    }

    public void OnChangeTab(int index)
    {
        onTab = (TabType)index;
        foreach (var (i, page) in content.Index()) page.SetActive(i == index);
        if (onTab == TabType.Member)
        {
            GuildWar.GetCurrentRoundBattleLog(_ => ShowMembers());
            return;
        }
        guildInfos[0].Init(uGuildWar_InfoPanel.Mode.Score, uGuildWar_InfoPanel.ShowType.Ally);
        if (guildInfos[1].ShowIf(GuildWar.IsMatched))
            guildInfos[1].Init(uGuildWar_InfoPanel.Mode.Score, uGuildWar_InfoPanel.ShowType.ShowOpponentInfo);
    }

    protected override void Reload(Action done) => GuildWar.GetAllDefenceParties(_ =>
    {
        done();
        GuildWarStateUpdate.TempInstance.BroadCast();
        if (this != null) OnChangeTab((int)onTab);
    });

    private void ShowMembers()
    {
        if (this != null) scoreList_.Init();
    }
}

public class uGuildWar_AttackScoreList : WarList<uGuildWar_AttackScoreSlot, GuildWar.MemberInfo>
{
    public void Init() => Show(GuildWar.MyMembersList);

    protected override void Fill(uGuildWar_AttackScoreSlot slot, GuildWar.MemberInfo row, int index) => slot.Init(row);
}

[Template("uis/kor/lobby/guildwar_attackscoreslot")]
public class uGuildWar_AttackScoreSlot : QelUIScenelet, ILook
{
    [Ui] private Transform portrait_;
    [Ui] private QelText rank_, lv_, name_, battlePower_, score_, attackCount_;
    [Ui] private List<uGuildWar_InsigniaIcon> icons_;
    private uHeroIcon? heroIcon_;
    private long uid;

    Box ILook.Look() => Strip(Heading(out rank_).Center().Width(70), Card(out portrait_, 68),
        Column(Row(Note(out lv_), Value(out name_)).Tight(), Row(Picture("sword", 20), Label(out battlePower_)).Tight())
            .Tight()
            .Left()
            .Grow(),
        Row(Several(out icons_, uGuildWar_InsigniaIcon.Kinds)).Loose().Width(290), WarLooks.Ticket(26), Label(out attackCount_).Width(60),
        Picture("cup", 26), Value(out score_).Tint(Theme.Gold).Width(80), IconButton("search", OnClick_Detail)).Height(86);

    public void Init(GuildWar.MemberInfo info)
    {
        uid = info.uid;
        (rank_.text, lv_.text, name_.text) = (DuelTexts.Ordinal(info.rank), DuelTexts.Level(info.level), info.name.AsPlain());
        (battlePower_.text, score_.text) = (Utill.GetNumericString(info.battlePower), Utill.GetNumericString(info.score));
        attackCount_.text = $"{info.attackCount}/{info.totAttackCount}";
        WarLooks.ShowFace(ref heroIcon_, portrait_, info.image);
        foreach (var (i, icon) in icons_.Index())
            icon.Init((MilitaryType)(i + 1), info.getInsigniaInfo.Find(won => (int)won.InsigniaType == i + 1)?.InsigniaCount ?? 0);
    }

    public void OnClick_Detail() => WarWindows.ShowMember(uid, true);
}
