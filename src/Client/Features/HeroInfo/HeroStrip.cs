using Host;
using static Kit;

/// <summary>A strip at the hero's feet that goes with a tab. The player may fold it away to see him whole.</summary>
public abstract class HeroStrip(int menu) : HeroTab(menu)
{
    [Ui] protected Toggle hideToggle_;
    [Ui] protected SceneObject hideObject_;

    protected Box Foldable(Box slots, Box? help = null) => Column(
        Row(Space(), help, Tick(out hideToggle_, "HeroInfo.fold").On("pill").Pad(8, 0).OnChange(OnHide)), slots.As(out hideObject_))
        .Tight().Hidden().As(out window_);

    public void OnHide(bool isOn) => hideObject_.SetActive(!isOn);
}
