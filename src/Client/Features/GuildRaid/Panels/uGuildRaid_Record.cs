using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>The parties of the guild's raid, the newest first.</summary>
[Template("uis/kor/lobby/guildraid_record")]
public partial class uGuildRaid_Record : uGuildListBase<uGuildRaid_RecordSlot, UserParty>, ILook
{
    /// <summary>Seconds after which the parties of a running raid are read anew: the server says nothing of those who begin and
    /// end.</summary>
    private const float Interval = 5;

    private List<GuildRaidPartyScore> scoreList_ = [];
    private float read;

    [Ui] private GuildRaidBest best_;

    Box ILook.Look() =>
        Column(Lines("empty").Grow(), Widget(out best_).Hidden()).On("window").Pad(14).Width(uRaidList.Width).Height(EntryPanels.Height);

    public override void Show()
    {
        base.Show();
        Init();
    }

    public void Init()
    {
        read = Clock.RealTime;
        scoreList_ = [.. GuildRaid.instance.RecordScoreList];
        best_.Show(GuildRaid.instance.RecordUserList, scoreList_);
        List([.. GuildRaid.instance.RecordUserList.OrderByDescending(static party => party.Id)], keepsPlace: true);
    }

    protected override void Fill(uGuildRaid_RecordSlot slot, UserParty party, int index) =>
        slot.Init(party, scoreList_.Find(score => score.PartyId == party.Id));

    protected override void OnEnabled()
    {
        Listen<RefreshGuildRaidRecordList>(OnRefreshList);
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (GuildRaid.instance.eGuildRaidStatus != GuildRaid.GuildRaidStatus.GuildRaid_Progress || Clock.RealTime - read < Interval) return;
        read = Clock.RealTime;
        GuildRaid.RequestPartiesQuietly(() =>
        {
            if (this != null && IsOn) Init();
        });
    }

    private void OnRefreshList(RefreshGuildRaidRecordList _) => GuildRaid.OnRequestGuildRaidPartyList(() =>
    {
        if (this != null) Init();
    });
}

[Template("uis/kor/lobby/guildraid_recordslot")]
public class uGuildRaid_RecordSlot : QelScenelet, ILook
{
    private const int FightingText = 1300276;

    [Ui] private QelText userLevel_, userName_, accumDamage_, userCount_;
    [Ui] private SceneObject progressObj_, endObj_;
    [Ui] private List<PlayerFace> faces_;
    private UserParty? userParty_;

    Box ILook.Look() => Strip(Column(
        Row(
            Layers(Picture("sword", 34).As(out progressObj_), Picture("check", 34).As(out endObj_)).Size(34),
            Column(Row(Note(out userLevel_), Label(out userName_)).Tight().Left(), Value(out accumDamage_).Tint(Theme.Gold)).Tight().Grow(),
            IconButton("search", OnClickDetail)
        ),
        Row([.. Several(out faces_, GuildRaid.MaxGuildRaidPartyMember), Note(out userCount_).Right().Grow()]).Tight().Left()
    ).Tight().Grow()).Height(136);

    public void Init(UserParty userParty, GuildRaidPartyScore? partyScore)
    {
        if (userParty.BattleProfiles?.Find(member => member.UserProfile?.Id == userParty.LeaderId)?.UserProfile is not { } leader)
        {
            QelDebug.Log("리더 플레이어 정보를 찾을 수 없습니다.");
            return;
        }
        if (partyScore is null) QelDebug.Log("GuildRaidPartyScore is null");
        (userParty_, userName_.text) = (userParty, leader.Nickname.AsPlain());
        userLevel_.SetSystemString(Texts.Level, leader.Level);
        accumDamage_.text = partyScore is { IsGameEnd: true } ? Utill.GetNumericString(partyScore.Score) : FightingText.zorSystemString();
        userCount_.text = GuildWords.OutOf(Math.Min(userParty.BattleProfiles.Count, GuildRaidRules.PartySize), GuildRaidRules.PartySize);
        foreach (var (place, face) in faces_.Index())
        {
            var member = userParty.BattleProfiles.ElementAtOrDefault(place)?.UserProfile;
            face.SceneObject.SetActive(member is not null);
            if (member is not null) face.Show(member.Image);
        }
        progressObj_.SetActive(partyScore is { IsGameEnd: false });
        endObj_.SetActive(!progressObj_.ActiveSelf);
    }

    public void OnClickDetail() =>
        UIManager.OpenUI(
            eUIType.lobby_GuildRaidPartyInfo,
            new uGuildRaid_PartyInfoPopup.Param { playerProfiles = userParty_?.BattleProfiles }
        );
}
