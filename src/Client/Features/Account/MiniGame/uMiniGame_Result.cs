using System.Collections;
using Host;
using Qel.Logics;
using QelMessenger;
using QelNotify.Login;

/// <summary>The time that the player needed for the game during downloads.</summary>
[Template("UI/kor/start/mini_game_result", Frame.Popup, Width = 560, Height = 400)]
public class uMiniGame_Result : UIBase, IDesigned, ISample
{
    private const int FullTime = 5008;

    [Ui(Sheet = true)] private SceneObject sheet_;
    [Ui] private Button skipButton;
    [Ui] private Button retryButton;
    [Ui] private QelText timeRecord;
    [Ui(Shown = Shown.No)] private SceneObject bestNotice;
    [Ui(Shown = Shown.No)] private SceneObject skipDesc;
    [Ui(Shown = Shown.No)] private SceneObject reward;

    private Action? onSkip, onRetry;

    public override IEnumerator OnCreateUI(object? param)
    {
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

    public override void OnDestroyUI() => StaticBundlePatch_End.UnRegist(OnStaticPatchEnd);

    public void SetStatus(Action? skipAction, Action? retryAction, float playTime, bool skipButtonEnable)
    {
        (onSkip, onRetry) = (skipAction, retryAction);
        EnableSkipButton(skipButtonEnable);
        timeRecord.text = MiniGameRules.TimeText(FullTime, playTime);
        float best = QelPlayerPrefs.GetFloat(uMiniGame.BestKey, -1);
        bool isRecord = best > 0 && playTime < best;
        bestNotice.SetActive(isRecord);
        if (isRecord || best < 0) QelPlayerPrefs.SetFloat(uMiniGame.BestKey, playTime);

        string seen = $"miniGameReward_{User.MyId}";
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

    [Click(nameof(skipButton))]
    public void OnClickSkip()
    {
        onSkip?.Invoke();
        UIManager.CloseUI(this);
        NotifyProcessDescription.Broad("");
    }

    [Click(nameof(retryButton))]
    public void OnClickRetry()
    {
        onRetry?.Invoke();
        UIManager.CloseUI(this);
    }

    [Click(nameof(reward))]
    public void OnCloseReward() => reward.SetActive(false);

    void IDesigned.Design()
    {
        Heads.Title(sheet_, GetType());
        timeRecord.Put(sheet_, Alignment.UpperCenter, 0, -96, 460, 70);
        Looks.Edge(Looks.Write(timeRecord, TextRole.Title, 48, color: Theme.Cream), 3);
        Line(bestNotice, nameof(bestNotice), -164, Theme.Gold, 22);
        Line(skipDesc, nameof(skipDesc), -200, Theme.Muted, 17);
        retryButton.Put(sheet_, Alignment.LowerCenter, -110, 26, 200, 58);
        skipButton.Put(sheet_, Alignment.LowerCenter, 110, 26, 200, 58);
        Theme.Dress(retryButton, ButtonTone.Neutral);
        Theme.Dress(skipButton, ButtonTone.Main);

        reward.Fill(sheet_, 24, 70, 24, 22);
        Theme.Paint(reward, "panel/popup");
        Looks.Icon(reward, "medal", Theme.Icon("medal")).Put(reward, Alignment.MiddleCenter, 0, 40, 110, 110);
        var words = Theme.Write(reward, "words", TextRole.Heading);
        (words.Caption, words.Alignment) = ($"{nameof(uMiniGame_Result)}.{nameof(reward)}", Alignment.MiddleCenter);
        words.Put(reward, Alignment.LowerCenter, 0, 40, 440, 64);
    }

    private void Line(SceneObject on, string caption, float top, Color color, float size)
    {
        foreach (var graphic in on.GetComponents<Graphic>()) DestroyNow(graphic);
        foreach (var old in on.GetComponentsInChildren<Text>(true)) DestroyNow(old.SceneObject);
        on.Put(sheet_, Alignment.UpperCenter, 0, top, 480, 34);
        var text = Theme.Write(on, "words", TextRole.Label);
        (text.Caption, text.Alignment, text.Color, text.FontSize) = ($"{nameof(uMiniGame_Result)}.{caption}", Alignment.MiddleCenter, color, size);
    }

    void ISample.Fill() => SetStatus(null, null, 83.25f, true);
}
