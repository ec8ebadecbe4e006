using Host;
using Qel.Shared;
using static Kit;
using SlotType = uBattleEntry_LargeHeroSlot.SlotType;

/// <summary>Who will fight: the heroes from the left, whatever their lines, and the spirit.</summary>
public partial class uBattleEntry_Heroes : PartyWidget, ILook
{
    private const float CardHeight = 236;

    [Ui] private List<Transform> heroSlotPos_;
    [Ui] private List<SceneObject> heroEmptySlot_;
    [Ui] private Transform spiritPos_;
    [Ui] private SceneObject spiritEmptySlot_;

    private readonly List<uBattleEntry_LargeHeroSlot> heroSlots_ = [];
    private uBattleEntry_LargeHeroSlot? spiritSlot_;

    Box ILook.Look()
    {
        var places = Several(out heroSlotPos_, GameConsts.MaxPartyMembers, static (out place, _) => Place(out place));
        var empty = Several(out heroEmptySlot_, GameConsts.MaxPartyMembers, static (out mark, _) => Vacant("helmet").As(out mark));
        return Row([.. places.Zip(empty, Seat), Seat(Place(out spiritPos_), Vacant("orb").As(out spiritEmptySlot_))])
            .Tight()
            .Height(CardHeight);

        static Box Vacant(string icon) => Row(Picture(icon, 44).Tint(Color.White with { A = 0.25f })).Center().On("inset");
        static Box Seat(Box place, Box vacant) => Layers(vacant, place).Height(CardHeight);
    }

    public void Init(DungeonType dungeonType)
    {
        dungeonType_ = dungeonType;
        if (spiritSlot_ == null)
        {
            heroSlots_.AddRange(heroSlotPos_.Select(uBattleEntry_LargeHeroSlot.Create));
            spiritSlot_ = uBattleEntry_LargeHeroSlot.Create(spiritPos_);
        }
        HideAll();
    }

    public void HideAll() => Show([], 0);

    public void RefreshSlots()
    {
        if (Party is { } party) Show(party.HeroList(), party.Spirit);
    }

    protected override void Redraw() => RefreshSlots();

    private void Show(List<long> heroes, long spirit)
    {
        if (spiritSlot_ == null) return;
        foreach (var (i, slot) in heroSlots_.Index())
        {
            slot.Init(heroes.ElementAtOrDefault(i), SlotType.Hero);
            heroEmptySlot_[i].SetActive(!slot.SceneObject.ActiveSelf);
        }
        spiritSlot_.Init(spirit, SlotType.Spirit);
        spiritEmptySlot_.SetActive(!spiritSlot_.SceneObject.ActiveSelf);
    }
}
