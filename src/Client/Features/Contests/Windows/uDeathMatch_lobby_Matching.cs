using Host;
using Qel;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using static Kit;
using User = Qel.Logics.User;

/// <summary>The search for the players of a death match, and the two teams that were found.</summary>
[Template("uis/kor/lobby/lobby_deathmatchpopup")]
public partial class uDeathMatch_lobby_Matching : MatchingWindow, ILook
{
    private const int LargestTeam = GlobalVariable.maxDeathMatchPlayerCount_ / 2;

    [Ui] private uDeathMatch_UserSlot_Matching myInfoSlot_;
    [Ui] private List<uDeathMatch_UserSlot_Matching> myTeamUserSlots_, opponentTeamUserSlots_;
    [Ui] private QelText time_;
    [Ui] private Transform waitImage_;
    [Ui] private ToggleBG decoToggleBG_;
    [Ui] private SceneObject cancel_;

    protected override bool IsSearching => cancel_.ActiveSelf;

    Box ILook.Look() => Popup(PopupSize.Full, Title("title"), null,
        Row(
            Column([
                Heading(ContestTexts.OwnTeamText).Tint(HudLooks.Mana).Center(),
                Widget(out myInfoSlot_),
                .. Several(out myTeamUserSlots_, LargestTeam - 1),
            ]),
            Between(out decoToggleBG_, out waitImage_, out time_),
            Column([
                Heading(ContestTexts.OtherTeamText).Tint(HudLooks.Danger).Center(),
                .. Several(out opponentTeamUserSlots_, LargestTeam),
            ])
        ),
        Buttons(Button(OnCancel).Neutral()).As(out cancel_));

    public void Init()
    {
        int team = DesignConfig.GlobalDataConfig.Config.deathMatchPartyCount;
        decoToggleBG_.OnToggle(false);
        cancel_.SetActive(true);
        myInfoSlot_.InitMyInfo();
        Fill(myTeamUserSlots_, new BattlePlayer?[team - 1]);
        Fill(opponentTeamUserSlots_, new BattlePlayer?[team]);
        StartWaiting(waitImage_, time_);
    }

    public void SetMatchResult(List<BattlePlayer> players)
    {
        StopWaiting();
        decoToggleBG_.OnToggle(true);
        bool own = players.Find(static player => player.UserID == User.MyId)?.IsATeam ?? true;
        Fill(myTeamUserSlots_, players.FindAll(player => player.IsATeam == own && player.UserID != User.MyId));
        Fill(opponentTeamUserSlots_, players.FindAll(player => player.IsATeam != own));
        // The others count on him from now on.
        cancel_.SetActive(false);
    }

    public void OnCancel() => ClientCoroutine.Start(task => DeathMatch.RequestStopMatchParty(task, ended =>
    {
        if (ended) UIManager.CloseUI(eUIType.lobby_DeathMatchPopup);
        else if (this != null) cancel_.SetActive(false);
    }));

    /// <summary>The window closes where that fails.</summary>
    public void Begin()
    {
        Init();
        Search();
    }

    protected override void Search() => ClientCoroutine.Start(static task => DeathMatch.RequestUserPartyMatch(
        task,
        (sbyte)DesignConfig.GlobalDataConfig.Config.deathMatchPartyCount,
        static searching =>
        {
            if (!searching) UIManager.CloseUI(eUIType.lobby_DeathMatchPopup);
        }
    ));

    private static void Fill(List<uDeathMatch_UserSlot_Matching> cards, IReadOnlyList<BattlePlayer?> players)
    {
        foreach (var (i, card) in cards.Index())
        {
            card.SceneObject.SetActive(i < players.Count);
            card.Init(players.ElementAtOrDefault(i));
        }
    }
}

public class uDeathMatch_UserSlot_Matching : QelUIScenelet, ILook
{
    private const string Faces = "herolist_small";

    [Ui] private SceneObject info_, wait_;
    [Ui] private Image leader_icon_, leader_Tier_, myDeathMatchRankImage_;
    [Ui] private QelText myName_, myLevel_, myDeathMatchScore_;

    Box ILook.Look() => Layers(
        Strip(Picture(out leader_Tier_, size: 84).Over(Picture(out leader_icon_, size: 78)),
            Column(Value(out myName_), Note(out myLevel_)).Tight().Left().Grow(),
            Picture(out myDeathMatchRankImage_, "cup", 56), Heading(out myDeathMatchScore_)).As(out info_),
        Panel(Note("waiting")).Center().As(out wait_)).Height(104);

    /// <param name="player">None while he is looked for.</param>
    public void Init(BattlePlayer? player)
    {
        info_.SetActive(player is not null);
        wait_.SetActive(player is null);
        if (player is not null) Show(player.UserProfile, UnitSkinTable.table_.FindData(player.UserProfile.Image), player.DMatchScore);
    }

    public void InitMyInfo()
    {
        info_.SetActive(true);
        wait_.SetActive(false);
        var leader = Qel.Logics.Hero.instance.GetHero(User.instance.LeaderHeroId);
        Show(User.instance.Profile, leader is null ? null : UnitSkinTable.GetData(leader.Skin), DeathMatch.instance.DeathMatchScore);
    }

    public void ShowRankingImage(Image image, QelText scoreText, long score)
    {
        scoreText.text = Utill.GetNumericString(score);
        ContestTexts.ShowGrade(QelIcon, image, DeathMatch.GetPvPPrizeTableOfGrade(score), score);
    }

    private void Show(UserProfile player, UnitSkinTable? leader, long score)
    {
        leader_icon_.Enabled = false;
        if (leader is not null) QelIcon?.At(Faces).Get(leader.Icon, Qel.Consts.HeroConst.HeroDefaultIcon, leader_icon_);
        leader_Tier_.ShowPicture(CommonSprites.GetTierBg_New(leader is null ? 1 : UnitTable.GetData(leader.Unit).Tier));
        (myName_.text, myLevel_.text) = (player.Nickname.AsPlain(), DuelTexts.Level(player.Level));
        ShowRankingImage(myDeathMatchRankImage_, myDeathMatchScore_, score);
    }
}
