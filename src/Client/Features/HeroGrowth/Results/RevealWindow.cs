using System.Collections;
using Host;
using Qel;

/// <summary>A result that begins with a show, to which its details come later. It may be closed at any time.</summary>
public abstract class RevealWindow<TParam> : UIBase where TParam : class
{
    [Ui] protected QelText title_;
    [Ui] protected SceneObject resultFrame_;
    protected TParam? given;

    protected virtual eUISound? Sound => eUISound.Hero_ExpUp_Result;

    /// <summary>Fills the details; false where there is nothing to show.</summary>
    protected abstract bool Init(TParam param);

    /// <summary>The show, which ends with the details.</summary>
    protected abstract IEnumerator Play(TParam param);

    protected virtual void AfterClose(TParam param) { }

    public override IEnumerator OnOpenUI(object? param)
    {
        given = param as TParam;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        resultFrame_.SetActive(false);
        if (given is null || !Init(given)) return;
        if (Sound is { } sound) QelUISoundPlayer.LoadAndPlaySound(sound);
        StartTask(Play(given));
    }

    public override void OnHideUI()
    {
        StopAllTasks();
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
}
