using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using Friend = Qel.Logics.Friend;
using User = Qel.Logics.User;

/// <summary>The profile of a player: who he is, what he has reached, whom he fights with.</summary>
[Template("uis/kor/lobby/user_information"), Window(eUIType.lobby_UserInformation)]
public partial class uUserInfo : UIBase
{
    private const int CheckedInText = 60170000, NotCheckedInText = 60170001;

    /// <summary>Whose profile, and what of it.</summary>
    public record Param(long userId, bool isShowGuildInfo, bool isShowFriendlyButton);

    [Ui] private Transform usericonTrans_, emblemTrans_, partyGrid_;
    [Ui] private QelText name_, level_, uid_, blocktext_;
    [Ui] private QelText? guildName_, userCode_, battlePoint_, competitionScore_, occupyPvpRank_, grandArenaScore_;
    [Ui] private QelText guildInfo_guildGold_, guildInfo_guildItem_, guildInfo_attendance_;
    [Ui] private SceneObject frame_, noPartyMsg_, friendlyBtn_, facts_;
    [Ui] private Image leader_;
    [Ui] private ToggleBG? isMyInfo;
    [Ui] private ToggleBG needGuildInfo_;
    [Ui] private InputField greetings_, guildInfo_greetings_;
    [Ui] private Toggle blockToggle_;

    private readonly List<uItemCard> heroeslots_ = [];
    private uGuildEmblem? guildEmblem_;
    private PlayerDetail detail_ = new();
    private bool isMyInfo_, isShowFriendlyButton_;
    private string greetingsSave_ = "";

    // Also above the list of those who may be invited.
    public uUserInfo() => layer_ = eUILayer.layer_popup;

    public UserProfile? UserProfile { get; private set; }

    private InputField TextGreetings => needGuildInfo_.IsOn ? guildInfo_greetings_ : greetings_;

    private List<uItemCard> Heroeslots
    {
        get
        {
            while (heroeslots_.Count < GlobalVariable.maxPartyMember_ && uItemCard.CreateUI(partyGrid_, uItemCard.Size.Large) is { } card)
                heroeslots_.Add(card);
            return heroeslots_;
        }
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        ClearData();
        Init((Param)param!);
        yield return base.OnOpenUI(param);
    }

    private void ClearData()
    {
        (detail_, UserProfile, greetingsSave_) = (new(), null, "");
        greetings_.SetSilently("");
        guildInfo_greetings_.SetSilently("");
        // What was said of the last player mustn't be taken for the next one's.
        ShowFacts(false);
    }

    private void ShowFacts(bool known) => facts_.SetActive(known);

    private void Init(Param wanted)
    {
        frame_.SetActive(false);
        needGuildInfo_.OnToggle(wanted.isShowGuildInfo);
        isShowFriendlyButton_ = wanted.isShowFriendlyButton;
        isMyInfo_ = wanted.userId == User.MyId;
        greetings_.ReadOnly = guildInfo_greetings_.ReadOnly = !isMyInfo_;
        // Without a player it is left to the opener to fill the window.
        if (wanted.userId > 0) Friend.instance.RequestFriendDetailInfo(wanted.userId, wanted.isShowGuildInfo, RespPlayerDetail);
    }

    internal void RespPlayerDetail(PlayerDetail? detail)
    {
        if (detail is null)
        {
            OnClose();
            return;
        }
        RefreshHero(detail);
        SetData(detail);
    }

    /// <summary>The heroes stand beside each other, whatever places they have in the party.</summary>
    private void RefreshHero(PlayerDetail detail)
    {
        frame_.SetActive(true);
        var heroes = (detail.PlayerProfile?.HeroProfiles ?? [])
            .Where(static hero => hero is { HeroId: > 0 })
            .Take(GlobalVariable.maxPartyMember_)
            .ToList();
        noPartyMsg_.SetActive(heroes.Count == 0);
        for (int i = 0; i < Heroeslots.Count; i++) uItemCardFunc.InitHero(Heroeslots[i], heroes.ElementAtOrDefault(i));
    }

    private void SetData(PlayerDetail detail)
    {
        detail_ = detail;
        UserProfile = detail.PlayerProfile?.UserProfile;
        if (UserProfile is { } profile) RefreshUI(profile);
    }

    private void RefreshUI(UserProfile profile)
    {
        ShowFacts(true);
        leader_.ShowPicture(PictureKinds.Presenter.Of("glad", profile.Image));
        ShowBlock(profile);
        uid_.text = profile.Id.ToString();
        name_.text = profile.Nickname.AsPlain();
        level_.SetSystemString(Texts.Level, profile.Level);
        greetingsSave_ = profile.Greetings;
        TextGreetings.SetSilently(greetingsSave_);
        if (userCode_ != null) userCode_.text = Account.instance.QzaCode;
        if (isMyInfo != null) isMyInfo.OnToggle(isMyInfo_);
        if (userCode_ != null && isMyInfo_) userCode_.SceneObject.SetActive(userCode_.text.Length > 0);
        if (guildName_ != null) guildName_.text = detail_.GuildId < 1 ? Texts.NoGuild.zorSystemString() : detail_.GuildName.AsPlain();
        emblemTrans_.SceneObject.SetActive(detail_.GuildId > 0);
        if (detail_.GuildId > 0) uGuildEmblem.Show(ref guildEmblem_, emblemTrans_, detail_.GuildImage);
        if (needGuildInfo_.IsOn)
        {
            guildInfo_guildItem_.text = Utill.GetNumericString(detail_.GuildDonateItems);
            guildInfo_guildGold_.text = Utill.GetNumericString(detail_.GuildDonateGolds);
            guildInfo_attendance_.text = (detail_.GuildAttendance ? CheckedInText : NotCheckedInText).zorSystemString();
        }
        Show(battlePoint_, profile.BattlePoint);
        Show(competitionScore_, detail_.CompetitionPvpScore);
        Show(grandArenaScore_, detail_.GArenaScore);
        if (occupyPvpRank_ != null)
            occupyPvpRank_.text = ResultTexts.Rank(detail_.OccupyPvpRank);
        SetButton();

        static void Show(QelText? text, long value)
        {
            if (text != null) text.text = Utill.GetNumericString(value);
        }
    }

    private void SetButton() => friendlyBtn_.SetActive(isShowFriendlyButton_ && !isMyInfo_);
}
