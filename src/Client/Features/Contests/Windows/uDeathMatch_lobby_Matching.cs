using Host;
using Qel;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using static Kit;
using User = Qel.Logics.User;

/// <summary>The search for the players of a death match, and the two teams that were found.</summary>
[Template("uis/kor/lobby/lobby_deathmatchpopup"), Window(eUIType.lobby_DeathMatchPopup)]
public partial class uDeathMatch_lobby_Matching : MatchingWindow, ILook
{
    private const int LargestTeam = GlobalVariable.maxDeathMatchPlayerCount_ / 2;

    [Ui] private uDeathMatch_UserSlot_Matching myInfoSlot_;
    [Ui] private List<uDeathMatch_UserSlot_Matching> myTeamUserSlots_, opponentTeamUserSlots_;
    [Ui] private QelText time_;
    [Ui] private Transform waitImage_;
    [Ui] private ToggleBG decoToggleBG_;
    [Ui] private SceneObject cancel_, swords_;
    [Ui] private List<SceneObject> sides_;

    protected override bool IsSearching => cancel_.ActiveSelf;

    Box ILook.Look()
    {
        var me = Widget(out myInfoSlot_);
        Box[] mates = Several(out myTeamUserSlots_, LargestTeam - 1), opponents = Several(out opponentTeamUserSlots_, LargestTeam);
        myInfoSlot_.Face(-1);
        foreach (var card in myTeamUserSlots_) card.Face(-1, isBehind: true);
        foreach (var (i, card) in opponentTeamUserSlots_.Index()) card.Face(1, isBehind: i > 0);
        return Place([
            .. Several(out sides_, 2, (out side, i) => i == 0
                ? Side(-1, FaceOff.Ours, ContestTexts.OwnTeamText, [.. mates, me]).As(out side)
                : Side(1, FaceOff.Theirs, ContestTexts.OtherTeamText, opponents).As(out side)),
            Either(out decoToggleBG_, Place(FaceOff.Swords().As(out swords_)), Searching(out waitImage_, out time_).On("popup").Pad(20))
                .At(Alignment.MiddleCenter, 0, 0, 190, 190),
            FaceOff.Heading(),
            Button(OnCancel).Neutral().As(out cancel_).At(Alignment.LowerCenter, 0, 20, 200, 60),
        ]).InArena("meadow_tea");
    }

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
        StartTask(FaceOff.Meet(sides_[0], sides_[1], swords_));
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

    private static Box Side(int side, Color colour, int team, Box[] players)
    {
        var look = Place(
            Widget(out FaceOffGround ground),
            Title(team).Edged().Center().At(Alignment.MiddleCenter, side * 430, 322, 400, 40),
            Row(players).At(Alignment.MiddleCenter, side * 365, uDeathMatch_UserSlot_Matching.CardsAt, 510, 530)
        ).Whole();
        ground.Show(side, colour);
        return look;
    }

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

    /// <summary>The middle of a team's cards, above that of the screen.</summary>
    public const float CardsAt = -72;

    [Ui] private SceneObject info_, wait_;
    [Ui] private Image leader_icon_, leader_Tier_, myDeathMatchRankImage_;
    [Ui] private QelText myName_, myLevel_, myDeathMatchScore_;
    [Ui] private FaceOffFighter fighter_;

    Box ILook.Look() => Place(
        Widget(out fighter_),
        Layers(
            Row(
                Picture(out leader_Tier_, size: 64).Over(Picture(out leader_icon_, size: 58)),
                Column(
                    Value(out myName_),
                    Row(
                            Note(out myLevel_),
                            Picture(out myDeathMatchRankImage_, "cup", 28),
                            Value(out myDeathMatchScore_).Tint(Theme.Gold)
                        )
                        .Tight()
                ).Flush().Left().Grow()
            ).Tight().On("glass").Pad(8).As(out info_),
            Row(Note("waiting")).Center().On("glass").Pad(8).As(out wait_)
        ).AtFoot(84, 0, 0)
    );

    /// <param name="side">-1 for the left one, 1 for the right one.</param>
    public void Face(int side, bool isBehind = false)
    {
        if (isBehind) fighter_.Enter(side, 12, 0.74f, CardsAt);
        else fighter_.Enter(side, -8, 0.9f, CardsAt);
    }

    /// <param name="player">None while he is looked for.</param>
    public void Init(BattlePlayer? player)
    {
        info_.SetActive(player is not null);
        wait_.SetActive(player is null);
        if (player is null) fighter_.ShowUnknown();
        else Show(player.UserProfile, UnitSkinTable.table_.FindData(player.UserProfile.Image), player.DMatchScore);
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
        fighter_.Show(leader?.Index);
        leader_icon_.Enabled = false;
        if (leader is not null) QelIcon?.At(Faces).Get(leader.Icon, Qel.Consts.HeroConst.HeroDefaultIcon, leader_icon_);
        leader_Tier_.ShowPicture(CommonSprites.GetTierBg_New(leader is null ? 1 : UnitTable.GetData(leader.Unit).Tier));
        (myName_.text, myLevel_.text) = (player.Nickname.AsPlain(), DuelTexts.Level(player.Level));
        ShowRankingImage(myDeathMatchRankImage_, myDeathMatchScore_, score);
    }
}
