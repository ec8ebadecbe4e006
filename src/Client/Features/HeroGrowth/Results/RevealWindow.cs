using System.Collections;
using Host;
using Qel;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;

/// <summary>A result that begins with one card in a burst of light; the card then makes room for the details. It may be closed at any time.</summary>
public abstract class RevealWindow<TParam> : UIBase where TParam : class
{
    private const float waitTime_ = 2.5f, playTime_ = 0.1f, ChangeTime = 0.7f, Glide = 250;

    [Ui] protected QelText title_;
    [Ui] protected Transform iconTrans_;
    [Ui] protected SceneObject resultFrame_;
    protected uItemCard itemSlot_ = null!;
    protected readonly WindowEffects effects = new();
    protected TParam? given;

    protected virtual eEffectTag Burst => eEffectTag.ReinForceSuccess;
    protected virtual eUISound? Sound => eUISound.Hero_ExpUp_Result;

    /// <summary>Fills card and details; false where there is nothing to show.</summary>
    protected abstract bool Init(TParam param);

    /// <summary>Shortly after the card has appeared.</summary>
    protected virtual void ChangeCard(TParam param) { }

    protected virtual void AfterClose(TParam param) { }

    protected Box Sheet(params ReadOnlySpan<Box?> details) =>
        ResultSheet(Title(out title_), OnClose, Row(Card(out iconTrans_, 160), Column(details).Tight().Width(480).As(out resultFrame_)).Loose().Center().Height(290));

    public override IEnumerator OnCreateUI(object? param)
    {
        itemSlot_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small)!;
        yield break;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        given = param as TParam;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        resultFrame_.SetActive(false);
        if (given is not null && Init(given)) StartTask(Play(given));
    }

    public override void OnHideUI()
    {
        StopAllTasks();
        effects.Clear();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        UIManager.CloseUI(this);
        if (given is not null) AfterClose(given);
    }

    /// <summary>For the gallery.</summary>
    protected void SkipToDetails() => resultFrame_.SetActive(true);

    private IEnumerator Play(TParam param)
    {
        itemSlot_.Transform.LocalPosition = default;
        effects.Play(Burst, iconTrans_);
        if (Sound is { } sound) QelUISoundPlayer.LoadAndPlaySound(sound);
        yield return new WaitForSecondsQelTime(ChangeTime);
        ChangeCard(param);
        yield return new WaitForSecondsQelTime(waitTime_ - ChangeTime);
        resultFrame_.SetActive(true);
        for (float time = 0; time < playTime_; time += QelTime.DeltaTime)
        {
            itemSlot_.Transform.LocalPosition = new(Glide * MathF.Pow(1 - time / playTime_, 5), 0, 0);
            yield return null;
        }
        itemSlot_.Transform.LocalPosition = default;
    }
}
