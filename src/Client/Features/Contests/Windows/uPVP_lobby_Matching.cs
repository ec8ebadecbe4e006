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
    private const string ASSET_PATH = "hero_images/";
    private const int UnknownIcon = 97001, HoodedIcon = 207;
    private const float FigureSize = 318;

    [Ui] private Image myleaderImage, myTierImage, userleaderImage, userTierImage, shadowImage;
    [Ui] private QelText myName, myLevel, myPvpScore, userName, userLevel, userPvpScore, waitTimeText;
    [Ui] private ToggleBG toggleBG, opponent;
    [Ui] private Transform loadingObj;
    [Ui] private SceneObject cancelButton;

    private Action? checkContentTimeCallback;
    private bool isContinuousBattleCancel, isInvitationComplete;

    protected override bool IsSearching => cancelButton.ActiveSelf && Multiplay.NewNetworkServer;

    Box ILook.Look()
    {
        var unknown = Panel(
            Layers(Row(Picture(out shadowImage, size: FigureSize)).Center().Clipped(), Row(Title("unknown").Sized(120f)).Center())
                .On("well")
                .Before("meadow_scales", 0.4f)
                .Grow(),
            Row().Height(56)
        );
        var window = Popup(PopupSize.Wide, Title("title"), null,
            Row(Side(out myleaderImage, out myName, out myLevel, out myTierImage, out myPvpScore).Width(340),
                Between(out toggleBG, out loadingObj, out waitTimeText),
                Either(out opponent, Side(out userleaderImage, out userName, out userLevel, out userTierImage, out userPvpScore), unknown)
                    .Width(340)).Center().Height(420),
            Buttons(Button(OnCancleBtn).Neutral().As(out cancelButton)).Height(56));
        // The two look at each other.
        userleaderImage.Transform.LocalScale = shadowImage.Transform.LocalScale = new(-1, 1, 1);
        shadowImage.Color = Theme.Ink;
        return window;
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
        ShowRankingImage(myTierImage, myPvpScore, CompetitionPvP.instance.CompetitionScore);
        cancelButton.SetActive(true);
        ShowMatched(false);
        StartTask(CoShowImage(myleaderImage, UnitSkinTable.GetData(leader.Skin).Icon));
        StartTask(CoShowImage(shadowImage, HoodedIcon));
        StartWaiting(loadingObj, waitTimeText);
        CheckContinuousBattle();
    }

    public void SetResult(List<BattlePlayer> players)
    {
        StopWaiting();
        ShowMatched(true);
        foreach (var player in players.Where(static player => player.UserID != User.MyId))
        {
            (userName.text, userLevel.text) = (player.UserProfile.Nickname.AsPlain(), DuelTexts.Level(player.UserProfile.Level));
            StartTask(CoShowImage(userleaderImage, UnitSkinTable.GetData(player.UserProfile.Image).Icon));
            ShowRankingImage(userTierImage, userPvpScore, ContestTexts.Shown(player.CPvPScore));
        }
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

    private static Box Side(out Image figure, out QelText name, out QelText level, out Image grade, out QelText score) => Panel(
        Layers(Row(Picture(out figure, size: FigureSize)).Center().Clipped()).On("well").Before("meadow_scales").Grow(),
        Row(Column(Value(out name), Note(out level)).Flush().Left().Grow(), Picture(out grade, "cup", 56), Heading(out score)).Tight());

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

    private void ShowMatched(bool matched)
    {
        toggleBG.OnToggle(matched);
        opponent.OnToggle(matched);
    }

    private void ShowRankingImage(Image image, QelText scoreText, long score)
    {
        scoreText.text = Utill.GetNumericString(score);
        ContestTexts.ShowGrade(Icon, image, CompetitionPvP.GetPvPPrizeTableOfGrade(score), score);
    }

    private static IEnumerator CoShowImage(Image image, int heroIcon)
    {
        image.Enabled = false;
        foreach (int icon in (int[])[heroIcon, UnknownIcon])
        {
            string path = $"{ASSET_PATH}{icon}/dialogue";
            var load = QelAsync.Pop();
            UIManager.instance!.QelResource.LoadAssetAsync(path, load);
            while (!load.isDone) yield return null;
            var picture = (load.obj as BundleSystem.Asset)?.obj as Texture;
            QelAsync.Push(load);
            if (picture == null) QelDebug.LogError($"Not Found : {path}");
            else
            {
                image.ShowPicture(picture.ToSprite());
                yield break;
            }
        }
    }
}
