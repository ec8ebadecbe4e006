using System.Collections;
using Host;
using Qel.Flags.Events;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>Tells that a content has opened and offers the way into it.</summary>
[Template("uis/kor/common/common_contentsopenpopup"), Window(eUIType.common_ContentsOpenPopup)]
public partial class uContentsOpenPopup : UIBase
{
    [Ui] public Image contentImg_;
    [Ui] public QelText title_;
    [Ui] public QelText desc_;
    [Ui] public SceneObject? shortCutBtnObj_;
    [Ui] public SceneObject? okBtnObj_;
    [Ui] private QelText about_, okText_;
    [Ui] private Image place_, dweller_, leader_, friend_;
    [Ui] private uItemCard[] finds_;
    [Ui] private SceneObject scene_, medal_, rewards_;

    private const int Later = 60195100;

    private TownContentsTable? townContentsTable_;
    private Action? callback_;

    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is ContentsOpenInfo info) (townContentsTable_, callback_) = (info.townContentsTable, info.callback);
        yield return null;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Init();
    }

    public override void OnHideUI()
    {
        townContentsTable_ = null;
        base.OnHideUI();
    }

    public override void OnDestroyUI()
    {
        (townContentsTable_, callback_) = (null, null);
        base.OnDestroyUI();
    }

    public void Init()
    {
        if (townContentsTable_ is not { } row)
        {
            OnClose();
            return;
        }
        Icon!.At(row.IconFolder).Get(row.Icon, contentImg_);
        title_.SetLevelString(row.ContentsName);
        desc_.SetSystemString(3104);
        about_.SetLevelString(row.ContentsDesc);
        okText_.SetSystemString(row.ContentsShortcuts > 0 ? Later : Texts.Ok);
        ShowScene(row.Index);
        ShowFinds(row.Index);
        OpenTownContent.Instance.Off();
        // 0 has only the way out, 1 both, and from 2 on there is only the way into the content.
        if (shortCutBtnObj_ != null) shortCutBtnObj_.SetActive(row.ContentsShortcuts > 0);
        if (okBtnObj_ != null) okBtnObj_.SetActive((byte)row.ContentsShortcuts < 2);
        QelUISoundPlayer.PlaySound(eUISound.User_LevelUp, false);
    }

    public void OnClose()
    {
        var callback = callback_;
        UIManager.CloseUI(this);
        callback?.Invoke();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnShortCut()
    {
        var (contents, callback) = (townContentsTable_?.eTownContents ?? TownContents.None, callback_);
        // Not every content takes the place of what is seen.
        UIManager.CloseUI(this);
        Qel.Logics.ContinuousBattle.instance.ContinuousBattleFlagOnOff(false);
        uBattleEnd.AfterLossReport(Go);

        void Go()
        {
            Qel.Flag.Off(eFlag.chapter_entering);
            ContentHelper.OpenContens(contents == TownContents.Raid ? TownContents.Challenge : contents, null);
            callback?.Invoke();
        }
    }
}
