using System.Collections;
using Host;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;

/// <summary>A result beside the glad hero that is about one card: it comes in a burst of light, and then makes room for the details.
/// </summary>
public abstract class CardReveal<TParam> : StageReveal<TParam> where TParam : class
{
    private const float waitTime_ = 2.5f, playTime_ = 0.1f;
    private const float CardSize = 120, CardGap = 20, DetailsWidth = ResultHeading.Width - SheetEdges - CardSize - CardGap;
    private const float SheetEdges = 56, Glide = (DetailsWidth + CardGap) / 2;

    [Ui] protected Transform iconTrans_;
    protected uItemCard itemSlot_ = null!;
    private readonly WindowEffects effects = new();

    protected virtual eEffectTag Burst => eEffectTag.ReinForceSuccess;
    protected override float ShowTime => waitTime_;

    protected new Box Sheet(params ReadOnlySpan<Box?> details) =>
        SheetOf(
            Row(Card(out iconTrans_, CardSize), Column(details).Tight().Width(DetailsWidth).As(out resultFrame_)).Gap(CardGap).Center()
        );

    public override IEnumerator OnCreateUI(object? param)
    {
        itemSlot_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small)!;
        yield break;
    }

    public override void OnHideUI()
    {
        effects.Clear();
        base.OnHideUI();
    }

    protected override IEnumerator Play(TParam param)
    {
        itemSlot_.Transform.LocalPosition = default;
        effects.Play(Burst, iconTrans_);
        yield return base.Play(param);
        for (float time = 0; time < playTime_; time += QelTime.DeltaTime)
        {
            itemSlot_.Transform.LocalPosition = new(Glide * MathF.Pow(1 - time / playTime_, 5), 0, 0);
            yield return null;
        }
        itemSlot_.Transform.LocalPosition = default;
    }
}
