using System.Collections;
using Host;
using Qel;
using static Kit;
using eEffectTag = GlintManager.eEffectTag;

/// <summary>A result that begins with one card in a burst of light; the card then makes room for the details.</summary>
public abstract class CardReveal<TParam> : RevealWindow<TParam> where TParam : class
{
    private const float waitTime_ = 2.5f, playTime_ = 0.1f, Glide = 250;

    [Ui] protected Transform iconTrans_;
    protected uItemCard itemSlot_ = null!;
    private readonly WindowEffects effects = new();

    protected virtual eEffectTag Burst => eEffectTag.ReinForceSuccess;

    protected Box Sheet(params ReadOnlySpan<Box?> details) =>
        ResultSheet(
            Title(out title_),
            OnClose,
            Row(Card(out iconTrans_, 160), Column(details).Tight().Width(480).As(out resultFrame_)).Loose().Center().Height(180)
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
