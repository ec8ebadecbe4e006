using Host;

/// <summary>What a card gets below its picture in the labyrinth: the hero's life, and the grey of those who have fallen.</summary>
[Template("uis/kor/common/herogaugeslot", Frame.Bare, Width = 100, Height = 14)]
public class uHeroGaugeSlot : QelScenelet, IDesigned
{
    [Ui] private uHeroStatusGauge gauge_;
    [Ui(On = nameof(gauge_))] private uHeroDeadGrayScale? deadGrayScale_;

    public static uHeroGaugeSlot? CreateSlot(Transform parent) => UIManager.CreateUIObject<uHeroGaugeSlot>(parent);

    public void Init(long heroId)
    {
        gauge_.Init(heroId);
        if (deadGrayScale_ == null) return;
        var card = GetComponentInParent<uItemCard>(includeInactive: true);
        if (card != null) deadGrayScale_.Init(heroId, card.Transform);
    }

    public void AddValue(float value) => gauge_.AddValue(value);

    void IDesigned.Design()
    {
        SceneObject.Rect.Fill();
        gauge_.Fill(SceneObject);
    }
}
