using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;
using eMode = uBattleEntry_Formation.eMode;
using SlotType = uBattleEntry_FormationGridSlot.SlotType;

/// <summary>The edited party in its lines. It lights the places where the chosen one may go, and tells the editor of touches.</summary>
public class uBattleEntry_FormationGrid : PartyWidget, ILook
{
    /// <summary>Places 0 to 2 are the lines, from the front.</summary>
    public const int SpiritPlace = 3;

    // By place: its light, and the sign that it has room.
    [Ui] private List<SceneObject> selectList_, roomList_;

    // By the slot that they stand for once the lines have closed up.
    [Ui] private List<uBattleEntry_FormationGridSlot> heroGridSlots_;
    [Ui] private uBattleEntry_FormationGridSlot spiritGridSlot_;

    private uBattleEntry_Formation Editor => (uBattleEntry_Formation)ParentUIBase!;

    Box ILook.Look()
    {
        var lights = Several(out selectList_, SpiritPlace + 1, static (out light, _) => Row().On("well").As(out light).Hidden());
        var room = Several(out roomList_, SpiritPlace + 1, static (out sign, _) =>
            Row(Picture("plus", 34).Tint(Theme.Muted with { A = 0.45f })).Center().Height(60).As(out sign));
        var cards = Several(out heroGridSlots_, PartyRules.Slots).Chunk(PartyRules.SlotsInLine).ToList();
        return Row([
            Spot(SpiritPlace, "spirit", Widget(out spiritGridSlot_)),
            .. LinesAsShown.Select(PlaceOf).Select(place => Spot(place, LineText(LineAt(place)), cards[place])),
        ]).Grow();

        Box Spot(int place, Words name, params Box[] members) =>
            Layers(
                    lights[place],
                    Column(Label(name).Tint(Theme.Gold).Center().Height(32), Column([.. members, room[place]]).Tight().Center().Grow())
                        .Flush()
                )
                .On("inset")
                .OnClick(OnClickFormationSlot, place);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<BattleFormationLineInvenSlot>(OnBattleLineInvenSlotCheck);
        Listen<BattleFormationLinePartySlot>(OnBattleLinePartySlotCheck);
        Listen<BattleFormationModeClear>(OnModeClear);
    }

    public void Init(DungeonType dungeonType)
    {
        (dungeonType_, presetIndex_) = (dungeonType, FirstPreset(dungeonType));
        ClearSelect();
    }

    public void ClearSelect() => selectList_.ForEach(static light => light.SetActive(false));

    public void HideAll()
    {
        heroGridSlots_.ForEach(static slot => slot.Init(0, SlotType.Hero));
        spiritGridSlot_.Init(0, SlotType.Spirit);
    }

    public void RefreshSlots()
    {
        HideAll();
        if (PartyOrError() is not { } party) return;
        foreach (var line in PartyRules.Lines)
        {
            var heroes = party.HeroesOn(line);
            foreach (var (hero, slot) in heroes.Zip(SlotsOf(line))) Show(slot, hero.HeroId, SlotType.Hero);
            roomList_[PlaceOf(line)].SetActive(party.HeroCount < GameConsts.MaxPartyMembers && heroes.Count < PartyRules.LineCap(line));
        }
        Show(spiritGridSlot_, party.Spirit, SlotType.Spirit);
        roomList_[SpiritPlace].SetActive(party.Spirit == 0);

        void Show(uBattleEntry_FormationGridSlot slot, long id, SlotType type)
        {
            slot.Init(id, type);
            slot.SetSelected(id > 0 && id == Editor.PartySelectId);
        }
    }

    protected override void Redraw()
    {
        ClearSelect();
        RefreshSlots();
    }

    public void OnClickFormationSlot(int index)
    {
        bool lit = selectList_[index].ActiveSelf;
        if (Editor.Mode is eMode.None or eMode.PartyFormationSelectMode) ChangeLineMode(index, leave: lit);
        else if (lit && !(index == SpiritPlace && Party?.Spirit > 0))
        {
            var click = ClickBattleFormationLine.TempInstance;
            (click.isSpirit, click.battleArrayLine) = (index == SpiritPlace, LineAt(index));
            click.BroadCast();
        }
    }

    /// <summary>With nobody chosen, a touch of a place begins to fill it from the list.</summary>
    private void ChangeLineMode(int place, bool leave)
    {
        if (
            !leave
            && place != SpiritPlace
            && Party is { } party
            && Qel.Helpers.HeroHelper.CheckFullFormationCount(LineAt(place), party.GetHeroesCount()[place])
        )
            return;
        ClearSelect();
        selectList_[place].SetActive(!leave);
        var mode = BattleFormationSelectLineMode.TempInstance;
        (mode.isClear, mode.isSpirit, mode.battleArrayLine) = (leave, place == SpiritPlace, LineAt(place));
        mode.BroadCast();
    }

    protected override void OnBattleEntry(BattleEntry message)
    {
        if (IsChange(message)) RefreshSlots();
        else base.OnBattleEntry(message);
    }

    private void OnBattleLineInvenSlotCheck(BattleFormationLineInvenSlot message)
    {
        Redraw();
        selectList_[SpiritPlace].SetActive(message.isSpirit);
        if (message.isSpirit) spiritGridSlot_.SelectBg(true);
        foreach (var line in message.battleformationList)
        {
            selectList_[PlaceOf(line)].SetActive(true);
            foreach (var slot in SlotsOf(line)) slot.SelectBg(true);
        }
    }

    private void OnBattleLinePartySlotCheck(BattleFormationLinePartySlot message) => Redraw();
    private void OnModeClear(BattleFormationModeClear message) => Redraw();

    private IEnumerable<uBattleEntry_FormationGridSlot> SlotsOf(BattleArrayLine line) =>
        heroGridSlots_.Skip(PartyRules.FirstSlot(line)).Take(PartyRules.SlotsInLine);
    private static int PlaceOf(BattleArrayLine line) => line - BattleArrayLine.Front;
    private static BattleArrayLine LineAt(int place) => place == SpiritPlace ? BattleArrayLine.Front : BattleArrayLine.Front + place;
}

/// <summary>A member of the edited party. While it is chosen, a button in its corner takes it out.</summary>
[Template("uis/kor/lobby/battleformation_item_card")]
public partial class uBattleEntry_FormationGridSlot : QelScenelet, ILook
{
    public enum SlotType { Hero, Spirit }

    private const float Side = 100;

    [Ui] private uItemCard itemSlot;
    [Ui] private SceneObject select_, minusObj_;
    private SlotType slotType_;

    public long Id_ { get; private set; }

    Box ILook.Look() =>
        Row(
                Widget(out itemSlot)
                    .Size(Side)
                    .Over(Row().On("selected").As(out select_).Hidden())
                    .Over(IconButton("minus", OnRelease).Danger().Size(38).As(out minusObj_).Hidden(), Alignment.UpperRight, inset: -30)
            )
            .Center()
            .Height(Side);

    /// <summary>Hidden unless the player owns somebody of that id.</summary>
    public void Init(long id, SlotType slotType)
    {
        SceneObject.SetActive(id > 0);
        (Id_, slotType_, itemSlot.onClick_) = (
            id > 0 && uItemCardFunc.InitOwned(itemSlot, id, slotType == SlotType.Spirit) ? id : 0,
            slotType,
            OnClick
        );
        SceneObject.SetActive(Id_ > 0);
        SetSelected(false);
    }

    public void SetSelected(bool isSelected)
    {
        SelectBg(isSelected);
        minusObj_.SetActive(isSelected);
    }

    public void SelectBg(bool isOn) => select_.SetActive(isOn);

    public void OnClick()
    {
        if (slotType_ == SlotType.Spirit) BattleEntry.OnSelectPartySpiritSlot(Id_);
        else BattleEntry.OnSelectPartyHeroSlot(Id_);
    }

    public void OnRelease()
    {
        if (slotType_ == SlotType.Spirit) BattleEntry.OnSelectSpiritSlot(Id_);
        else BattleEntry.OnSelectHeroSlot(Id_);
    }
}
