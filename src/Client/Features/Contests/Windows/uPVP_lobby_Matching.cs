using System.Collections;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using static Kit;
using User = Qel.Logics.User;

/// <summary>The search for an opponent in the competition, and who was found.</summary>
[Template("uis/kor/lobby/pvp_lobby"), Window(eUIType.lobby_PVPMatching)]
public partial class uPVP_lobby_Matching : MatchingWindow, ILook
{
    private const float Outwards = 326;

    [Ui] private FaceOffGround myGround_, userGround_;
    [Ui] private FaceOffFighter myleaderImage, userleaderImage;
    [Ui] private Image myTierImage, userTierImage;
    [Ui] private QelText myName, myLevel, myPvpScore, userName, userLevel, userPvpScore, waitTimeText;
    [Ui] private ToggleBG toggleBG;
    [Ui] private Transform loadingObj;
    [Ui] private SceneObject mySide_, userSide_, userFacts_, cancelButton, swords_;

    private Action? checkContentTimeCallback;
    private bool isContinuousBattleCancel, isInvitationComplete;

    protected override bool IsSearching => cancelButton.ActiveSelf && Multiplay.NewNetworkServer;

    Box ILook.Look()
    {
        var look = Place(
            Place(
                    Widget(out myGround_),
                    Widget(out myleaderImage),
                    Facts(-1, out myTierImage, out myName, out myLevel, out myPvpScore)
                )
                .As(out mySide_)
                .Whole(),
            Place(
                    Widget(out userGround_),
                    Widget(out userleaderImage),
                    Facts(1, out userTierImage, out userName, out userLevel, out userPvpScore).As(out userFacts_)
                )
                .As(out userSide_)
                .Whole(),
            Either(out toggleBG, Place(FaceOff.Swords().As(out swords_)), Searching(out loadingObj, out waitTimeText).On("popup").Pad(20))
                .At(Alignment.MiddleCenter, 0, 0, 190, 190),
            FaceOff.Heading(),
            Button(OnCancleBtn).Neutral().As(out cancelButton).At(Alignment.LowerCenter, 0, 20, 200, 60)
        ).InArena("meadow_scales");
        Face(-1, myGround_, myleaderImage, FaceOff.Ours);
        Face(1, userGround_, userleaderImage, FaceOff.Theirs);
        return look;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<QelNotify.Lobby.CancelContinuousBattleLobby>(OnCancelContinuousBattleLobby);
        Listen<QelNotify.MultiplayMatchingDone>(OnMultiplayInvitation);
        Listen<Qel.Events.Duel.RivalLeft>(_ => UIManager.CloseUI(this));
    }

    public void Init()
    {
        (checkContentTimeCallback, isInvitationComplete) = (null, false);
        var me = User.instance.Profile;
        if (Qel.Logics.Hero.instance.GetHero(User.instance.LeaderHeroId) is not { } leader)
        {
            QelDebug.LogError($"uPVP_lobby_Matching.ShowImage() - not exist hero! [ heroId : {User.instance.LeaderHeroId} ]");
            return;
        }
        (myName.text, myLevel.text) = (me.Nickname.AsPlain(), DuelTexts.Level(me.Level));
        myleaderImage.Show(leader.Skin);
        ShowRankingImage(myTierImage, myPvpScore, CompetitionPvP.instance.CompetitionScore);
        userFacts_.SetActive(false);
        userleaderImage.ShowUnknown();
        cancelButton.SetActive(true);
        toggleBG.OnToggle(false);
        StartWaiting(loadingObj, waitTimeText);
        CheckContinuousBattle();
    }

    public void SetResult(List<BattlePlayer> players)
    {
        StopWaiting();
        toggleBG.OnToggle(true);
        foreach (var player in players.Where(static player => player.UserID != User.MyId))
        {
            userFacts_.SetActive(true);
            (userName.text, userLevel.text) = (player.UserProfile.Nickname.AsPlain(), DuelTexts.Level(player.UserProfile.Level));
            userleaderImage.Show(player.UserProfile.Image);
            ShowRankingImage(userTierImage, userPvpScore, ContestTexts.Shown(player.CPvPScore));
        }
        StartTask(FaceOff.Meet(mySide_, userSide_, swords_));
        QelUISoundPlayer.PlaySound(eUISound.PVP_Matching_Success, isLoop: false);
    }

    public void OnCancleBtn() => ClientCoroutine.Start(task => Multiplay.NewNetworkServer
        ? Multiplay.RequestMultiplayCancel(task, OnCancelAnswered)
        : DeathMatch.RequestStopMatchParty(task, static _ => UIManager.CloseUI(eUIType.lobby_PVPMatching)));

    protected override void Search() =>
        ClientCoroutine.Start(task => Multiplay.RequestMatchingConfigOr(
            task,
            PartyBattleType.CompetitionPVP,
            CompetitionPvP.PlayersOfSide,
            registered =>
            {
                if (!registered) UIManager.CloseUI(this);
            },
            () => UIManager.CloseUI(this)
        ));

    protected override void OnSecondWaited()
    {
        if (
            isInvitationComplete
            || checkContentTimeCallback is not null
            || ContentHelper.CheckOpenTimeContents(TownContents.Competition, false)
        )
            return;
        checkContentTimeCallback = CheckContentTime;
        OnCancleBtn();
    }

    private void OnCancelAnswered(MultiplayCancelResp answer)
    {
        if (this == null) return;
        if (
            answer is
            {
                Result: false,
                ResultCode: ResultCode.AlreadyMultiPlayMatched or ResultCode.AlreadyMultiPlayInvite
            }
        )
        {
            // Too late. Only a run that has just been stopped goes on; a single game doesn't become one.
            if (isContinuousBattleCancel) ContinuousBattle.instance.ResumAutoContinuousBattle();
            isContinuousBattleCancel = false;
            OnMultiplayInvitation(null);
            return;
        }
        if (!answer.Result) Qel.Logics.Battle.instance.ClearPlayerData();
        else if (isContinuousBattleCancel) Dialog.Note(Texts.RunStopped);
        isContinuousBattleCancel = false;
        UIManager.CloseUI(this);
        checkContentTimeCallback?.Invoke();
    }

    private void OnCancelContinuousBattleLobby(QelNotify.Lobby.CancelContinuousBattleLobby _)
    {
        isContinuousBattleCancel = true;
        OnCancleBtn();
    }

    private void OnMultiplayInvitation(QelNotify.MultiplayMatchingDone? _)
    {
        isInvitationComplete = true;
        ContinuousBattle.instance.HideBattleContinuousWaitUI();
        cancelButton.SetActive(false);
    }

    private void CheckContinuousBattle()
    {
        if (Flag.IsOn(eFlag.continuousBattle)) StartTask(ContinuousBattle.instance.CoPvPContinuousBattleLobby(EntryStart.RepeatWait, null));
    }

    private static void CheckContentTime() => ContentHelper.CheckOpenTimeContents(TownContents.Competition, true);

    /// <param name="side">-1 for the left one, 1 for the right one.</param>
    private static Box Facts(int side, out Image grade, out QelText name, out QelText level, out QelText score) =>
        Row(
                Picture(out grade, "cup", 72),
                Column(Title(out name).Sized(34f).Edged(), Row(Value(out level).Edged(), Value(out score).Tint(Theme.Gold).Edged()).Loose())
                    .Flush()
                    .Left()
                    .Hug()
            )
            .Center()
            .At(Alignment.MiddleCenter, side * Outwards, -312, 440, 80);

    private static void Face(int side, FaceOffGround ground, FaceOffFighter fighter, Color colour)
    {
        ground.Show(side, colour);
        fighter.Enter(side, Outwards, 1.02f);
    }

    private void ShowRankingImage(Image image, QelText scoreText, long score)
    {
        scoreText.text = ContestTexts.Points(score);
        ContestTexts.ShowGrade(Icon, image, CompetitionPvP.GetPvPPrizeTableOfGrade(score), score);
    }
}
