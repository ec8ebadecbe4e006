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
[Template("uis/kor/lobby/pvp_lobby")]
public partial class uPVP_lobby_Matching : MatchingWindow, ILook
{
    [Ui] private CompetitionSide my_, rival_;
    [Ui] private QelText waitTimeText;
    [Ui] private ToggleBG toggleBG;
    [Ui] private Transform loadingObj;
    [Ui] private SceneObject cancelButton, swords_;

    private Action? checkContentTimeCallback;
    private bool isContinuousBattleCancel, isInvitationComplete;

    protected override bool IsSearching => cancelButton.ActiveSelf && Multiplay.NewNetworkServer;

    Box ILook.Look()
    {
        var look = Place(
            Widget(out my_).Whole(),
            Widget(out rival_).Whole(),
            Either(out toggleBG, Place(FaceOff.Swords().As(out swords_)), Searching(out loadingObj, out waitTimeText).On("popup").Pad(20))
                .At(Alignment.MiddleCenter, 0, 0, 190, 190),
            FaceOff.Heading(),
            Button(OnCancleBtn).Neutral().As(out cancelButton).At(Alignment.LowerCenter, 0, 20, 200, 60)
        ).InArena("meadow_scales");
        my_.Face(-1, FaceOff.Ours);
        rival_.Face(1, FaceOff.Theirs);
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
        my_.Show(me.Nickname, me.Level, leader.Skin, CompetitionPvP.instance.CompetitionScore);
        rival_.ShowUnknown();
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
            rival_.Show(
                player.UserProfile.Nickname,
                player.UserProfile.Level,
                player.UserProfile.Image,
                ContestTexts.Shown(player.CPvPScore)
            );
        StartTask(FaceOff.Meet(my_.SceneObject, rival_.SceneObject, swords_));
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
}

/// <summary>One of the two duellists, large on the ground of his side.</summary>
public class CompetitionSide : QelUIScenelet, ILook
{
    public const float Outwards = 318;

    [Ui] private FaceOffGround ground_;
    [Ui] private FaceOffFighter fighter_;
    [Ui] private QelText name_, level_, score_;
    [Ui] private Image grade_;
    [Ui] private SceneObject player_;

    Box ILook.Look() => Place(
        Widget(out ground_),
        Widget(out fighter_),
        Row(
            Picture(out grade_, "cup", 72),
            Column(Title(out name_).Sized(34f).Edged(), Row(Value(out level_).Edged(), Value(out score_).Tint(Theme.Gold).Edged()).Loose())
                .Flush()
                .Left()
                .Hug()
        ).Center().As(out player_));

    /// <param name="side">-1 for the left one, 1 for the right one.</param>
    public void Face(int side, Color colour)
    {
        ground_.Show(side, colour, FaceOff.OverArena);
        fighter_.Stand(side, Outwards, 4, 1.05f);
        player_.Rect.Hold(Alignment.MiddleCenter, side * Outwards, -300, 440, 80);
    }

    public void ShowUnknown()
    {
        player_.SetActive(false);
        fighter_.ShowUnknown();
    }

    /// <param name="skin">Of the hero who stands for him.</param>
    public void Show(string name, int level, int skin, long score)
    {
        player_.SetActive(true);
        fighter_.Show(skin);
        (name_.text, level_.text, score_.text) = (name.AsPlain(), DuelTexts.Level(level), ContestTexts.Points(score));
        ContestTexts.ShowGrade(QelIcon, grade_, CompetitionPvP.GetPvPPrizeTableOfGrade(score), score);
    }
}
