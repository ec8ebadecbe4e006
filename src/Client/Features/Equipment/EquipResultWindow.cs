using System.Collections;
using System.Numerics;
using Host;
using Qel.Helpers;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>What came of a growth: the piece shines alone for a while, then flies onto the anvil of the sheet with the rest.</summary>
public abstract partial class EquipResultWindow : UIBase
{
    private const float GainedLetters = 28, TileHeight = 118;

    [Set] protected float waitTime_ = 2.5f;
    [Set] protected float playTime_ = 0.1f;
    [Ui] protected Transform startTrans_, endTrans_, iconTrans_;
    [Ui] protected SceneObject resultFrame_;
    [Ui] protected uEquipment_GrowthEquipSlot itemSlot_;
    [Ui] protected QelText itemName_, subType_;
    [Ui] private List<Image> stars_;

    protected long heroId_, serial_;
    protected Action? callback_;
    private ZORGlint? successEffect_;
    private StepTask? presentation;

    protected EquipResultWindow() => layer_ = eUILayer.layer_popup;

    /// <summary>For a step that changes the stars: these stand below the name.</summary>
    protected virtual bool ShowsStarsLarge => false;

    protected virtual (GlintManager.eEffectTag Effect, eUISound Sound) Fanfare =>
        (GlintManager.eEffectTag.ReinForceSuccess, eUISound.Hero_ExpUp_Result);

    public abstract object? Parameter();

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
        (itemName_.text, subType_.text) = (piece.NameText, piece.SlotText);
        PieceResult.ShowStars(stars_, piece, piece.Transcend);
        stars_[0].Transform.Parent!.SceneObject.SetActive(!ShowsStarsLarge);
        itemSlot_.Init(heroId_, serial_);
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

    /// <summary>What is seen of the deed on the piece.</summary>
    protected virtual void AddEffect(SceneObject piece) { }

    /// <summary>The time in which the card stands alone.</summary>
    protected virtual IEnumerator Shine(Piece piece)
    {
        yield return new WaitForSecondsQelTime(waitTime_);
    }

    /// <param name="light">The colour in which the piece shines.</param>
    /// <param name="weight">How much of a deed it is.</param>
    protected Box Sheet(Words title, Color light, float weight, params ReadOnlySpan<Box?> content)
    {
        var header = PieceResult.Header(out subType_, out itemName_, PieceResult.Stars(out stars_));
        var sheet = PieceResult.Sheet(title, OnClose, light, new Box("room"), Column([header, .. content]).Loose().Hug());
        var end = new Box("end").As(out endTrans_);
        PieceResult.Treasure(out itemSlot_, light, weight).As(out iconTrans_).Element.Fill(end.Element);
        AddEffect(itemSlot_.SceneObject);
        return Layers(sheet.As(out resultFrame_)).Width((float)PopupSize.Wide).Height(PieceResult.Height)
            .Over(Place(PieceResult.AtMiddle(new Box("start").As(out startTrans_)), PieceResult.OnAnvil(end)));
    }

    /// <summary>What a step has changed, as a tile: its name, and below it in great letters how it was and is.</summary>
    protected static Box Gain(Box name, params ReadOnlySpan<Box?> values)
    {
        var line = Row(values).Center();
        foreach (var text in line.Element.GetComponentsInChildren<Text>(includeInactive: true)) text.FontSize = GainedLetters;
        return Column(name.Center(), Divider(), line).On("inset").Pad(12, 14).Center().Height(TileHeight).Grow();
    }

    /// <summary>A line of what the piece has gained, to be read at a glance.</summary>
    protected static Box Gained(Box line, float height = 84)
    {
        foreach (var text in line.Element.GetComponentsInChildren<Text>(includeInactive: true)) text.FontSize = GainedLetters;
        return line.Height(height);
    }

    private IEnumerator Play(Piece piece)
    {
        iconTrans_.Position = startTrans_.Position;
        GlintManager.GetGlintOnTheUI(Fanfare.Effect, this, 1, iconTrans_, out successEffect_, true);
        if (successEffect_ != null) successEffect_.Glint.LieOn(iconTrans_ as UIRect);
        QelUISoundPlayer.LoadAndPlaySound(Fanfare.Sound);
        for (var shine = Shine(piece); shine.MoveNext();) yield return shine.Current;
        for (float time = 0; time < playTime_; time += QelTime.DeltaTime)
        {
            iconTrans_.Position = Vector3.Lerp(
                startTrans_.Position,
                endTrans_.Position,
                Ease.Evaluate(EaseType.OutQuint, time / playTime_)
            );
            yield return null;
        }
        Arrive();
    }

    private void Arrive()
    {
        iconTrans_.Position = endTrans_.Position;
        resultFrame_.SetActive(true);
    }
}
