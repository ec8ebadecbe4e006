/*
 * Shows one hero or piece of equipment with the reason for the warning and whether it will be used
 * or kept. Init loads it by id and sets the first state. A touch just sends a request through
 * HeroInfoNotify or EquipmentNotify; the card changes when the notice of registering or
 * unregistering comes back. It listens to both while enabled and drops what concerns another kind
 * or id.
 */
using Host;
using Qel.Logics;
using QelMessenger;
using QelNotify.Lobby;
using Hero = Qel.Logics.Hero;
using Item = Qel.Logics.Item;
using static Kit;

/// <summary>A material that a touch takes out or puts back; whoever owns the choice does it and says so.</summary>
[Template("uis/kor/lobby/popuplocknotice_itemslot")]
public class uPopupLockNotice_ItemSlot : QelUIScenelet, ILook
{
    /// <summary>
    /// The height comes to 160 + 6 + 66 = 232, where 66 is the sum of the two rows below the card,
    /// 36 and 30 high. The popup sizes its lists by it.
    /// </summary>
    internal const float Width = 172, Height = CardPlace + Gap + 66;

    /// <summary>Width of the card's place, which leaves the tick room beside it.</summary>
    private const float CardPlace = 160, Aside = (Width - CardPlace) / 2, Gap = 6;

    private const int LockedText = 60196950, RaisedText = 60196951, KeptText = 60197120, UsedText = 60197200;

    private static readonly Color danger = Color.Hex("E2454C"), safe = Color.Hex("2E9E55"), inShade = Color.Hex("9088A8");

    [Ui] private uItemCard itemSlot_;
    [Ui] private Image fate_, sign_;
    [Ui] private SceneObject kept_, leads_, fights_;
    [Ui] private QelText reason_, fateText_;

    private uPopupLockNotice.LockNoticeType eLockNoticeType_;
    private long uniqueId_;

    /// <summary>Else it was only raised.</summary>
    private bool isLocked_;

    private bool IsHero => eLockNoticeType_ == uPopupLockNotice.LockNoticeType.Hero;

    public void Init(uPopupLockNotice.LockNoticeType type, long id)
    {
        (eLockNoticeType_, uniqueId_) = (type, id);
        // If the id is no longer found, the slot stops here and keeps the look it had, without a
        // new state from Choose.
        if (!(IsHero ? ShowHero() : ShowEquip())) return;
        Choose(IsHero ? Hero.instance.IsExistMaterialHeroList(id) : Item.instance.IsExistMaterialHeroList(id));
    }

    private bool ShowEquip()
    {
        if (Item.instance.GetEquipItem(uniqueId_) is not { } equip) return false;
        uItemCardFunc.InitEquipItem(itemSlot_, equip);
        // Leader and party are marks of heroes; a slot that showed one before must lose them.
        leads_.SetActive(false);
        fights_.SetActive(false);
        // Choose reads this for the sign and the reason, so it is set before Init gets there.
        isLocked_ = equip.Lock;
        return true;
    }

    private bool ShowHero()
    {
        if (Hero.instance.GetHero(uniqueId_) is not { } hero) return false;
        UnitTooltips.Fill(itemSlot_, hero);
        itemSlot_.SetSeal(hero.Seal);
        // A sealed hero serves nobody yet.
        // Below the card, so that his face is free.
        leads_.SetActive(!hero.Seal && User.instance.LeaderHeroId == uniqueId_);
        // A hero in the party gets the flag, and may wear the leader's crown as well, unless he is
        // sealed.
        fights_.SetActive(!hero.Seal && Party.instance.IsExistHero(uniqueId_, false));
        isLocked_ = hero.Lock;
        return true;
    }

    /// <summary>
    /// Sends the same request whether the material is chosen or not; the answer decides which way
    /// the card turns.
    /// </summary>
    public void OnClick()
    {
        if (IsHero) HeroInfoNotify.OnSelectMaterialHeroSlot(uniqueId_);
        else EquipmentNotify.OnSelectMaterialSlot(uniqueId_, true);
    }

    protected override void OnCreated()
    {
        // Without a card from the look, the one on this object is taken. This must come first, as
        // the touch is hooked to it next.
        if (itemSlot_ == null) itemSlot_ = GetComponent<uItemCard>()!;
        itemSlot_.onClick_ = OnClick;
    }

    protected override void OnEnabled()
    {
        // Both are needed because the kind may change with each Init, and the handlers sort out
        // what does not belong.
        HeroInfoNotify.Regist(OnHeroNotify);
        EquipmentNotify.Regist(OnEquipNotify);
    }

    protected override void OnDisabled()
    {
        HeroInfoNotify.UnRegist(OnHeroNotify);
        EquipmentNotify.UnRegist(OnEquipNotify);
    }

    private void OnHeroNotify(IMessenger message)
    {
        // The kind is checked besides the number, since a hero and a piece of equipment could have
        // the same one. If hero 2 is taken out, just the hero card with id 2 changes.
        if (!IsHero || message is not HeroInfoNotify notify || notify.heroID_ != uniqueId_) return;
        if (notify.notify_ == HeroInfoNotify.eNotify.RegistMaterialHeroSlot) Choose(true);
        else if (notify.notify_ == HeroInfoNotify.eNotify.UnregistMaterialHeroSlot) Choose(false);
    }

    private void OnEquipNotify(IMessenger message)
    {
        // The counterpart for equipment, told apart by its serial.
        if (IsHero || message is not EquipmentNotify notify || notify.serial_ != uniqueId_) return;
        if (notify.notify_ == EquipmentNotify.eNotify.RegistMaterialSlot) Choose(true);
        else if (notify.notify_ == EquipmentNotify.eNotify.UnregistMaterialSlot) Choose(false);
    }

    /// <summary>
    /// Sets every sign anew, so it may be called twice with the same state. The lock or arrow tells
    /// why there is a warning, the rest what will happen: a locked hero that is chosen shows the
    /// lock, UsedText on red, a shaded portrait and the check, and kept_ is hidden. Taken out, he
    /// keeps the lock but gets KeptText on green and the frame.
    /// </summary>
    private void Choose(bool isChosen)
    {
        // Red goes, green stays: nobody shall lose a hero because a sign could mean both.
        Looks.Show(sign_, Theme.Icon(isLocked_ ? "lock" : "up"));
        reason_.SetSystemString(isLocked_ ? LockedText : RaisedText);
        fateText_.SetSystemString(isChosen ? UsedText : KeptText);
        fate_.Color = isChosen ? danger : safe;
        itemSlot_.SetPortraitColor(isChosen ? inShade : Color.White);
        itemSlot_.SetCheck(isChosen);
        itemSlot_.SetSelectEffect(isChosen);
        kept_.SetActive(!isChosen);
    }

    Box ILook.Look()
    {
        // Aside is (172 - 160) / 2 = 6, so the card is 160 wide, and 166 less the gap of 6 makes
        // it 160 high. The "kept" frame reaches 3 beyond it on each side.
        var slot = Column(
            Place(
                Widget(out itemSlot_).Inside(Aside, 0, Aside, Gap),
                new Box("kept").On("kept").As(out kept_).Inside(Aside - 3, -3, Aside - 3, Gap - 3)).Height(CardPlace + Gap),
            Row(Row(Value(out fateText_).Tint(Color.White).Center().Grow()).On("dyed").Pad(4, 3).Height(36).As(out fate_).Grow()).Pad(4, 0),
            Row(Picture("crown", 22).As(out leads_), Picture("flag", 22).As(out fights_),
                    Picture(out sign_, size: 22), Label(out reason_).Tint(Theme.Muted)).Tight().Center().Height(30)
        )
        .Flush()
        .Width(Width)
        .Height(Height);
        // Here gold would say that somebody was won.
        var tick = itemSlot_.GetComponentsInChildren<Image>(includeInactive: true).First(static image => image.SceneObject.Name == "tick");
        // Just the image of the tick goes; its parent stays and becomes the half transparent
        // shade. The search above throws if the card has no image named "tick".
        tick.Enabled = false;
        var shade = tick.Transform.Parent!.SceneObject;
        Looks.Panel(shade, "shade");
        shade.GetComponent<Image>()!.Color = Color.White with { A = 0.5f };
        return slot;
    }
}
