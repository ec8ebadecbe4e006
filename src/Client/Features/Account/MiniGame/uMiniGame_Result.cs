/*
 * Shows the final time of a game, keeps the player's best time and shows a reward notice once to a
 * new player. The game opens the window and then calls SetStatus, which hands over the actions of
 * both buttons and the present state of the skip button. If the download ends while the window is
 * shown, OnStaticPatchEnd enables skipping here too. Look builds the parts, and those it hides are
 * shown later by SetStatus and EnableSkipButton.
 */
using System.Collections;
using System.Numerics;
using Host;
using Qel.Logics;
using QelMessenger;
using QelNotify.Login;
using static Kit;

/// <summary>The time that the player needed for the game during downloads.</summary>
[Template("UI/kor/start/mini_game_result"), Window(eUIType.login_MiniGame_Result)]
public partial class uMiniGame_Result : UIBase, ILook
{
    [Ui] private Button skipButton;
    [Ui] private Button retryButton;
    [Ui] private QelText timeRecord;
    [Ui] private SceneObject bestNotice;
    [Ui] private SceneObject skipDesc;
    [Ui] private SceneObject reward;

    private Action? onSkip, onRetry;

    public override IEnumerator OnCreateUI(object? param)
    {
        // Skipping stays shut until SetStatus or the end of the download says otherwise.
        EnableSkipButton(false);
        yield return null;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        StaticBundlePatch_End.Regist(OnStaticPatchEnd);
    }

    public override void OnHideUI()
    {
        StaticBundlePatch_End.UnRegist(OnStaticPatchEnd);
        base.OnHideUI();
    }

    /// <summary>
    /// Covers a window that is destroyed while still shown, which would otherwise leave its handler
    /// registered.
    /// </summary>
    public override void OnDestroyUI() => StaticBundlePatch_End.UnRegist(OnStaticPatchEnd);

    public void SetStatus(Action? skipAction, Action? retryAction, float playTime, bool skipButtonEnable)
    {
        (onSkip, onRetry) = (skipAction, retryAction);
        EnableSkipButton(skipButtonEnable);
        timeRecord.text = MiniGameRules.TimeText(LoginTexts.FullTime, playTime);
        // The default of -1 tells "no time yet" from a stored time. With 90 stored, 83.25 is
        // announced and stored; with 80 stored nothing happens; with none, 83.25 is stored but not
        // announced as a record.
        float best = QelPlayerPrefs.GetFloat(uMiniGame.BestKey, -1);
        bool isRecord = best > 0 && playTime < best;
        bestNotice.SetActive(isRecord);
        if (isRecord || best < 0) QelPlayerPrefs.SetFloat(uMiniGame.BestKey, playTime);

        string seen = $"miniGameReward_{User.MyId}";
        // A missing user fails the pattern as well and gets no reward. The mark is kept under the
        // player's id and set before the notice shows, so it appears once for each player on this
        // store.
        if (User.instance is not { Level: <= 1, Exp: <= 0 } || QelPlayerPrefs.GetInt(seen, 0) != 0) return;
        QelPlayerPrefs.SetInt(seen, 1);
        reward.SetActive(true);
    }

    private void OnStaticPatchEnd(IMessenger message) => EnableSkipButton(true);

    private void EnableSkipButton(bool enable)
    {
        skipButton.Interactable = enable;
        skipDesc.SetActive(enable);
    }

    public void OnClickSkip()
    {
        // The action passed by the game is its own OnClickSkip, so this leads on to the title and
        // closes the game window before this one closes.
        onSkip?.Invoke();
        UIManager.CloseUI(this);
        NotifyProcessDescription.Broad("");
    }

    public void OnClickRetry()
    {
        onRetry?.Invoke();
        UIManager.CloseUI(this);
    }

    public void OnCloseReward() => reward.SetActive(false);

    /// <summary>Two of the cards that lay in pairs, aslant at the cup's sides.</summary>
    private static Box Found(int side, string who)
    {
        var card = Place(Place().As(out CoverImage face).Inside(7, 7, 7, 7), Place().On("frame").Inside(3, 3, 3, 3))
            .On("ready")
            .At(Alignment.MiddleCenter, side * 166, -4, 128, 160);
        (face.Sprite, face.RaycastTarget) = (PictureKinds.Head.Of(who), false);
        // Side -1 turns the card by 0.12 radians and side 1 by -0.12, about 7 degrees each, so the
        // two lean opposite ways.
        card.Element.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -side * 0.12f);
        return card;
    }

    Box ILook.Look()
    {
        Radiance.Behind((float)PopupSize.Narrow + 560);
        // The reward lies in a layer of its own with a click handler on the whole column, so a
        // press on it closes it.
        return Popup(PopupSize.Narrow, Title("title"), null, Layers(
        Column(
            Place(
                    ShopLooks.Shining(out _, 160, "cup").At(Alignment.MiddleCenter, 0, 0, 168, 168),
                    Found(-1, "m_ranger_dark_508"),
                    Found(1, "m_knight_water_107")
                )
                .Height(178),
            Title(out timeRecord).Sized(48f).Tint(Theme.Cream).Edged(),
            Value(out _, "words").Says("bestNotice").Tint(Theme.Gold).Center().As(out bestNotice).Hidden(),
            Value(out _, "words").Says("skipDesc").Center().As(out skipDesc).Hidden(),
            Space(),
            Buttons(
                Button(OnClickRetry, "retryButton").Neutral().As(out retryButton).Named(nameof(retryButton)),
                Button(OnClickSkip, "skipButton").Main().As(out skipButton).Named(nameof(skipButton))
            )
        ),
        Column(Picture("medal", 110), Heading("reward").Center())
            .Center()
            .On("popup")
            .Padded()
            .OnClick(OnCloseReward)
            .As(out reward)
            .Hidden()).Height(356));
    }
}
