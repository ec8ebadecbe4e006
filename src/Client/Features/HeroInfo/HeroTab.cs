using Host;
using QelNotify.Lobby;
using static HeroScreens;
using Hero = Qel.Objects.Hero;

/// <summary>A tab of a hero's details, or a strip that goes with one: it is seen while its tab is chosen, and follows the chosen
/// hero.</summary>
public abstract class HeroTab(int menu) : QelUIScenelet
{
    [Ui] protected SceneObject window_;

    protected long heroId_;

    public bool IsShow => window_.ActiveSelf;

    protected Hero? Shown => HeroOf(heroId_);

    public void Init(long heroId)
    {
        heroId_ = heroId;
        SetWindow(true);
        Begin();
    }

    public virtual void SetWindow(bool isActive) => window_.SetActive(isActive);

    public abstract void Refresh();

    /// <summary>The tab has been chosen, or another hero.</summary>
    protected virtual void Begin() => Refresh();

    protected virtual void OnChosen(HeroInfoNotify message) => Init(message.HeroId);

    protected override void OnEnabled() => Listen<HeroInfoNotify>(OnHeroInfoNotify);

    protected override void OnDisabled() => ListenNoMore();

    private void OnHeroInfoNotify(HeroInfoNotify message)
    {
        if (message.Notify == HeroInfoNotify.eNotify.SelectHeroSlot && IsShow) Init(message.HeroId);
        if (message.Notify != HeroInfoNotify.eNotify.SelectMenu) return;
        if (message.HeroMenu == menu) OnChosen(message);
        else SetWindow(false);
    }
}
