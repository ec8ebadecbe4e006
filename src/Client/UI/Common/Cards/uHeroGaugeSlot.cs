using Host;
using static Kit;

/// <summary>What a card gets below its picture in the labyrinth: the hero's life, and the grey of those who have fallen.</summary>
[Template("uis/kor/common/herogaugeslot")]
public class uHeroGaugeSlot : QelScenelet, ILook
{
    public const float Height = 8;

    [Ui] private uHeroStatusGauge gauge_;
    [Ui] private uHeroDeadGrayScale? deadGrayScale_;

    public static uHeroGaugeSlot? CreateSlot(Transform parent) => UIManager.CreateUIObject<uHeroGaugeSlot>(parent);

    public void Init(long heroId)
    {
        gauge_.Init(heroId);
        if (deadGrayScale_ == null) return;
        var card = GetComponentInParent<uItemCard>(includeInactive: true);
        if (card != null) deadGrayScale_.Init(heroId, card.Transform);
    }

    public void AddValue(float value) => gauge_.AddValue(value);

    Box ILook.Look() => Place(Widget(out gauge_).As(out deadGrayScale_).Inside()).Height(Height);
}
