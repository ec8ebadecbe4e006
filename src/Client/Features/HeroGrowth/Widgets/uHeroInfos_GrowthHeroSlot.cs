using Host;
using Qel.Events.Hero;
using HeroLogic = Qel.Logics.Hero;

/// <summary>The card of a hero who grows. It follows him, unless it shows a preview.</summary>
[Template("uis/kor/lobby/heroinfos_growthheroslot")]
public partial class uHeroInfos_GrowthHeroSlot : CardHolder
{
    private long heroId_;
    private bool isNotEvent_;
    private Action? click;

    public void Init(long heroId)
    {
        if (HeroLogic.instance.GetHero(heroId) is not { } hero) return;
        heroId_ = heroId;
        itemSlot.ShowGrowing(hero);
    }

    public void SetNotEvent() => isNotEvent_ = true;
    public void SetLevel(int level) => itemSlot.SetHeroLevel(level);
    public void SetClickEvent(Action? callback) => click = callback;
    public override void OnClick() => click?.Invoke();

    protected virtual bool Follows(HeroEventType change) => change is HeroEventType.RankUpHero or HeroEventType.AwakeHero;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<HeroEvent>(OnHeroEvent);
    }

    private void OnHeroEvent(HeroEvent message)
    {
        if (!isNotEvent_ && message.heroId == heroId_ && Follows(message.heroEventType)) Init(heroId_);
    }
}
