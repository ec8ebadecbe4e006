using System.Collections;
using System.Numerics;
using Host;
using Qel.Helpers;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>What came of a growth: the card shines alone for a while, then flies to its place on the sheet that tells the rest.</summary>
public abstract class EquipResultWindow : UIBase, ISample
{
    private const float CardSize = 120, CardFromTop = 142;

    [Set] protected float waitTime_ = 2.5f;
    [Set] protected float playTime_ = 0.1f;
    [Ui] protected Transform startTrans_, endTrans_, iconTrans_;
    [Ui] protected SceneObject resultFrame_;
    [Ui] protected uItemCard itemSlot_;
    [Ui] protected QelText itemName_;

    protected long heroId_, serial_;
    protected Action? callback_;
    private ZORGlint? successEffect_;
    private StepTask? presentation;

    protected virtual (GlintManager.eEffectTag Effect, eUISound Sound) Fanfare => (GlintManager.eEffectTag.ReinForceSuccess, eUISound.Hero_ExpUp_Result);

    public abstract object? Parameter();

    void ISample.Fill()
    {
        StopTask(presentation);
        uItemCardFunc.InitEquipItem(itemSlot_, serial_);
        Arrive();
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        if (ItemHelper.FindEquipItem(heroId_, serial_) is not { } piece)
        {
            QelDebug.Log($"{GetType().Name}.Init() - Not exist equipItem! [ heroId : {heroId_}, serial : {serial_} ]");
            Arrive();
            return;
        }
        resultFrame_.SetActive(false);
        itemName_.text = piece.SlotAndNameText;
        uItemCardFunc.InitEquipItem(itemSlot_, piece);
        SetItemInfo(piece);
        presentation = StartTask(Play(piece));
    }

    public override void OnHideUI()
    {
        StopTask(presentation);
        GlintManager.ClearGlint(ref successEffect_);
        base.OnHideUI();
    }

    public override void OnDestroyUI() => GlintManager.ClearGlint(ref successEffect_);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        var then = callback_;
        callback_ = null;
        UIManager.CloseUI(this);
        then?.Invoke();
    }

    protected abstract void SetItemInfo(Piece piece);

    /// <summary>The time in which the card stands alone.</summary>
    protected virtual IEnumerator Shine(Piece piece)
    {
        yield return new WaitForSecondsQelTime(waitTime_);
    }

    protected Box Sheet(Words title, float height, params ReadOnlySpan<Box?> content) => Layers(
            ResultSheet(Title(title), OnClose, [new Box("room").Height(CardSize), Value(out itemName_).Center(), .. content, Space()])
                .Height(height).As(out resultFrame_))
        .Width((float)PopupSize.Medium).Height(height)
        .Over(new Box("start").Size(1).As(out startTrans_))
        .Over(new Box("end").Size(1).As(out endTrans_), Alignment.UpperCenter, CardFromTop)
        .Over(new Box("icon").Size(CardSize).As(out iconTrans_).Over(Widget(out itemSlot_).Size(CardSize)));

    private IEnumerator Play(Piece piece)
    {
        iconTrans_.LocalPosition = startTrans_.LocalPosition;
        GlintManager.GetGlintOnTheUI(Fanfare.Effect, this, 1, iconTrans_, out successEffect_, true);
        QelUISoundPlayer.LoadAndPlaySound(Fanfare.Sound);
        for (var shine = Shine(piece); shine.MoveNext();) yield return shine.Current;
        for (float time = 0; time < playTime_; time += QelTime.DeltaTime)
        {
            iconTrans_.LocalPosition = Vector3.Lerp(startTrans_.LocalPosition, endTrans_.LocalPosition, Ease.Evaluate(EaseType.OutQuint, time / playTime_));
            yield return null;
        }
        Arrive();
    }

    private void Arrive()
    {
        iconTrans_.LocalPosition = endTrans_.LocalPosition;
        resultFrame_.SetActive(true);
    }
}
