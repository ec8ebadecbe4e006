using Host;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;

/// <summary>A hero in the whole list.</summary>
[Template("uis/kor/lobby/tray_small")]
public class uHeroSlotTray : Component, ILook
{
    /// <summary>The side of the small card, whose signs must be told apart.</summary>
    public const float Side = 132;

    [Ui] private Transform slotPos_;
    [Ui] private QelText name_;
    [Ui] private uNotification notification_;

    private uItemCard? slot_;
    private long heroId_;

    protected virtual uItemCard.Size CardSize => uItemCard.Size.Small;

    Box ILook.Look() => Tray(Side, Side, named: true);

    /// <param name="named">The name stands below the card, which has no room for it. Long ones take two lines.</param>
    protected Box Tray(float width, float height, bool named)
    {
        var name = Label(out name_).Sized(Letters.Small).Height(34);
        var place = Layers(Place(out slotPos_)).Width(width).Height(height).WithDot(out notification_, Alignment.MiddleLeft);
        return Column(place, named ? name : name.Hidden())
            .Flush().Center().Width(width + (named ? 10 : 16)).Height(height + (named ? 36 : 2));
    }

    public void SetHero(long heroId)
    {
        var hero = HeroOf(heroId);
        heroId_ = hero?.HeroId ?? 0;
        slotPos_.SceneObject.SetActive(hero is not null);
        name_.text = hero?.GetName() ?? "";
        if (hero is null) return;
        if (slot_ == null) (slot_ = uItemCard.CreateUI(slotPos_, CardSize)!).onClick_ = OnClick;
        uItemCardFunc.InitHero(slot_!, hero, false);
        ShowMarks(slot_!, hero);
    }

    public void SetNotification() => notification_.SetCheckData(eNotificationType.Hero_AddHeroSlot, heroId_);

    public void OnClick()
    {
        HeroListNotify.OnHeroSelect(heroId_);
        HeroInfoNotify.OnSelectHeroSlot(heroId_);
    }

    [Template("uis/kor/lobby/tray_medium")]
    public class Medium : uHeroSlotTray, ILook
    {
        protected override uItemCard.Size CardSize => uItemCard.Size.Medium;

        Box ILook.Look() => Tray(154, 206, named: false);
    }
}
