using Host;
using Qel.Events.Hero;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using UIEffect = GlintManager.eEffectTag;

/// <summary>A hero in the list beside the details.</summary>
public class uHeroInfos_HeroSlot : QelUIScenelet, ILook
{
    public const float Size = 86;

    [Ui] private uItemCard itemSlot;
    [Ui] private uNotification notification_;

    private ZORGlint? fxUnseal_;

    public long HoreId { get; private set; }

    Box ILook.Look() => Layers(Widget(out itemSlot).Size(Size)).Size(Size).WithDot(out notification_, Alignment.MiddleLeft);

    protected override void OnEnabled()
    {
        itemSlot.onClick_ = OnClick;
        Listen<HeroEvent>(OnHeroEvent);
        Listen<HeroInfoNotify>(OnHeroInfoNotify);
        Listen<HeroSkinNotify>(message => Redraw(message.HeroId == HoreId));
    }

    protected override void OnDisabled() => ListenNoMore();

    private bool IsSelected { get; set; }

    public bool Init(long heroId)
    {
        var hero = HeroOf(heroId);
        HoreId = hero?.HeroId ?? 0;
        if (hero is null) return false;
        uItemCardFunc.InitHero(itemSlot, hero, false);
        ShowMarks(itemSlot, hero);
        itemSlot.SetEventHeroTag(Qel.Logics.Event.instance.IsEventHeroBuff(hero.HeroUnit, true));
        return true;
    }

    public void CheckSelected(long selectedHeroId)
    {
        IsSelected = selectedHeroId == HoreId;
        itemSlot.SetCheck(IsSelected);
        itemSlot.SetSelectEffect(IsSelected);
    }

    public void SetNotification() => notification_.SetCheckData(eNotificationType.Hero_AddHeroSlot, HoreId);

    public void OnClick() => HeroInfoNotify.OnSelectHeroSlot(HoreId);

    private void Redraw(bool concernsMe)
    {
        if (concernsMe && HeroOf(HoreId) is not null && Init(HoreId)) CheckSelected(IsSelected ? HoreId : 0);
    }

    private void OnHeroEvent(HeroEvent message)
    {
        Redraw(message.heroId == HoreId || message.heroEventType == HeroEventType.SetLeader);
        if (message.heroId == HoreId && message.heroEventType == HeroEventType.UnSealHero)
            PlayAt(itemSlot.Transform, UIEffect.HeroInfo_SlotUnSeal, ref fxUnseal_);
    }

    private void OnHeroInfoNotify(HeroInfoNotify message)
    {
        if (message.Notify is HeroInfoNotify.eNotify.SelectMenu or HeroInfoNotify.eNotify.SelectHeroSlot) CheckSelected(message.HeroId);
    }
}
