using System.Collections;
using Host;
using Qel;
using static Kit;

/// <summary>A result that the hero himself shows: the eye goes to him in his light, and back when the details come.</summary>
public abstract class StageReveal<TParam> : RevealWindow<TParam>, IColoursHall where TParam : class
{
    [Ui] private Image ribbon_;
    private readonly ExclusiveStage ownStage = new();
    private bool isNear;

    // Over the bars too, which take no touches meanwhile.
    protected StageReveal() => layer_ = eUILayer.layer4;

    /// <summary>Whether there is something to be glad about.</summary>
    protected virtual bool IsSuccess => true;

    /// <summary>Whether it is worth a show; what is small is only told.</summary>
    protected virtual bool IsGreat => true;

    /// <summary>The light in which the hall lies meanwhile.</summary>
    public virtual Color Hall => Color.Hex("5A3E1C") with { A = 0.5f };

    /// <summary>Seconds until the details come.</summary>
    protected virtual float ShowTime => 2;

    protected Box Sheet(params ReadOnlySpan<Box?> details) => SheetOf(Column(details).As(out resultFrame_).As(out PopIn _));

    protected Box SheetOf(Box content)
    {
        GrowthStage.Still();
        var page = OpenPage(
            Row(
                    Space(),
                    Column(
                            Space(),
                            ResultHeading.WithWords(out title_, out ribbon_),
                            Column(
                                    content,
                                    Buttons(Button(OnClose, "Kit.Confirm").Main())
                                )
                                .Loose()
                                .On("window")
                                .Pad(28, 24),
                            Space()
                        )
                        .Flush()
                        .Width(ResultHeading.Width)
                )
                .Grow());
        // No bar is over it.
        page.Element.GetComponent<LayoutGroup>()!.Padding = new(PageEdge, PageEdge, 12, 12);
        return page;
    }

    public override void OnShowUI()
    {
        ownStage.TakeAll();
        base.OnShowUI();
    }

    public override void OnHideUI()
    {
        Look(near: false);
        if (SHeroInfoView.Current is var stage && stage != null) stage.EndOutcome();
        ownStage.GiveBack();
        base.OnHideUI();
    }

    protected override IEnumerator Play(TParam param)
    {
        bool isGreat = IsGreat;
        ribbon_.Sprite = IsSuccess && isGreat ? "panel/arch" : "panel/arch-lost";
        var stage = SHeroInfoView.Current;
        if (!isGreat)
        {
            resultFrame_.SetActive(true);
            if (stage != null) stage.ShowJoy();
            yield break;
        }
        Look(near: true);
        if (stage != null) stage.ShowOutcome(IsSuccess, Hall);
        yield return new WaitForSecondsQelTime(ShowTime);
        Look(near: false);
        resultFrame_.SetActive(true);
        if (IsSuccess && stage != null) stage.Triumph();
    }

    private void Look(bool near)
    {
        var stage = SHeroInfoView.Current;
        if (isNear == near || stage == null) return;
        isNear = near;
        if (near) stage.PlayHalf();
        else stage.PlayEnd();
    }
}

/// <summary>Says in what light the hall lies while the hero is glad.</summary>
public interface IColoursHall
{
    Color Hall { get; }
}
