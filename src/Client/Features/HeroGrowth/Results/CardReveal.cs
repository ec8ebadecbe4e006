using System.Collections;
using Host;
using Qel;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;

/// <summary>A result beside the hero: one card in a burst of light, which then makes room for the details.</summary>
public abstract class CardReveal<TParam> : RevealWindow<TParam> where TParam : class
{
    private const float waitTime_ = 2.5f, playTime_ = 0.1f;
    private const float CardSize = 120, CardGap = 20, DetailsWidth = 360, Glide = (DetailsWidth + CardGap) / 2;

    [Ui] protected Transform iconTrans_;
    protected uItemCard itemSlot_ = null!;
    private readonly WindowEffects effects = new();
    private readonly StageTurn turn = new();

    protected virtual eEffectTag Burst => eEffectTag.ReinForceSuccess;

    // Over the bars too, which take no touches meanwhile.
    protected CardReveal() => layer_ = eUILayer.layer4;

    protected Box Sheet(params ReadOnlySpan<Box?> details)
    {
        GrowthStage.Still();
        var card = Row(Card(out iconTrans_, CardSize), Column(details).Tight().Width(DetailsWidth).As(out resultFrame_)).Gap(CardGap);
        return OpenPage(
            Row(
                    Space(),
                    Column(
                            Space(),
                            Triumph.Told(out title_, out _),
                            Column(
                                    card.Center(),
                                    Buttons(Button(OnClose, "Kit.Confirm").Main())
                                )
                                .Loose()
                                .On("window")
                                .Pad(28, 24),
                            Space()
                        )
                        .Flush()
                        .Width(Triumph.Width)
                )
                .Grow());
    }

    public override void OnShowUI()
    {
        turn.TakeAll();
        base.OnShowUI();
    }

    public override IEnumerator OnCreateUI(object? param)
    {
        itemSlot_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small)!;
        yield break;
    }

    public override void OnHideUI()
    {
        effects.Clear();
        if (SHeroInfoView.Current is var stage && stage != null) stage.EndOutcome();
        turn.GiveBack();
        base.OnHideUI();
    }

    protected override IEnumerator Play(TParam param)
    {
        itemSlot_.Transform.LocalPosition = default;
        effects.Play(Burst, iconTrans_);
        if (SHeroInfoView.Current is var stage && stage != null) stage.ShowJoy();
        yield return new WaitForSecondsQelTime(waitTime_);
        resultFrame_.SetActive(true);
        for (float time = 0; time < playTime_; time += QelTime.DeltaTime)
        {
            itemSlot_.Transform.LocalPosition = new(Glide * MathF.Pow(1 - time / playTime_, 5), 0, 0);
            yield return null;
        }
        itemSlot_.Transform.LocalPosition = default;
    }
}
