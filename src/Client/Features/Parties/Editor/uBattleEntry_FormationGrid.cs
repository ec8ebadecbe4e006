using System.Numerics;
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

    // By place: its light, the sign that it has room, and the one that nobody stands there.
    [Ui] private List<SceneObject> selectList_, roomList_, vacantList_;

    // By the slot that they stand for once the lines have closed up.
    [Ui] private List<uBattleEntry_FormationGridSlot> heroGridSlots_;
    [Ui] private uBattleEntry_FormationGridSlot spiritGridSlot_;

    // By place, over its members: a hat never covers the level of whoever stands behind it.
    [Ui] private List<Transform> plates_;

    /// <summary>How large the members are where a line is full.</summary>
    private const float InCrowd = 1.2f, Alone = 1.4f;

    /// <summary>How wide they are to the touch there.</summary>
    private const float RoomInCrowd = 48, RoomAlone = 72;

    /// <summary>How much of the field the spirit has, where each line has 1.</summary>
    public const float SpiritLane = 0.6f;

    private uBattleEntry_Formation Editor => (uBattleEntry_Formation)ParentUIBase!;

    Box ILook.Look()
    {
        var lights = Several(
            out selectList_,
            SpiritPlace + 1,
            static (out light, _) => Lane(Theme.Gold with { A = 0.9f }).As(out light).Hidden()
        );
        var room = Several(out roomList_, SpiritPlace + 1, static (out sign, _) =>
            Row(Picture("plus", 30).Tint(Theme.Gold)).Center().On("pill").As(out sign).At(new(0.5f, 0.28f), 48, 48));
        var vacant = Several(out vacantList_, SpiritPlace, static (out sign, _) =>
            Picture("helmet", 62).Tint(Color.White with { A = 0.45f }).As(out sign).At(new(0.5f, 0.34f), 62, 62).Hidden());
        var plates = Several(out plates_, SpiritPlace + 1, static (out plate, _) => Place().As(out plate));
        var figures = Several(out heroGridSlots_, PartyRules.Slots).Chunk(PartyRules.SlotsInLine).ToList();
        return Row([
                Spot(SpiritPlace, "spirit", Widget(out spiritGridSlot_)).Grow(SpiritLane),
                .. LinesAsShown.Select(PlaceOf).Select(place => Spot(place, LineText(LineAt(place)), figures[place]).Grow()),
            ])
            .Tight()
            .Grow();

        Box Spot(int place, Words name, params Box[] members)
        {
            var spot = Layers(
                    Place([
                        Lane(Theme.Cream with { A = 0.3f }),
                        lights[place],
                        room[place],
                        place == SpiritPlace ? null : vacant[place],
                        .. members,
                        plates[place].Inside(),
                    ]),
                    Column(Space(), Heading(name).Edged().Center())
                )
                .As(out Image ground);
            ground.Color = Color.Clear;
            return spot.OnClick(OnClickFormationSlot, place);
        }
    }

    /// <summary>A pool of light on the ground of a line, which fades before the next one begins.</summary>
    private static Box Lane(Color color)
    {
        var lane = Row().As(out Image light);
        light.Sprite = "particle/glow";
        light.Type = ImageType.Simple;
        light.Color = color;
        light.RaycastTarget = false;
        return lane.Inside(-14, 100, -14, 0);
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
        // All are drawn as large as those in the fullest line.
        float size = PartyRules.Lines.Any(line => party.HeroesOn(line).Count > 2) ? InCrowd : Alone;
        foreach (var line in PartyRules.Lines)
        {
            var heroes = party.HeroesOn(line);
            bool hasRoom = party.HeroCount < GameConsts.MaxPartyMembers && heroes.Count < PartyRules.LineCap(line);
            var feet = PlacesFor(heroes.Count + (hasRoom ? 1 : 0));
            foreach (var (hero, slot, at) in heroes.Zip(SlotsOf(line), feet))
            {
                Show(slot, hero.HeroId, SlotType.Hero);
                slot.Stand(at, plates_[PlaceOf(line)], feet.Length > 2 ? RoomInCrowd : RoomAlone, size);
            }
            roomList_[PlaceOf(line)].SetActive(hasRoom);
            vacantList_[PlaceOf(line)].SetActive(heroes.Count == 0 && !hasRoom);
            if (hasRoom) (roomList_[PlaceOf(line)].Rect.AnchorMin, roomList_[PlaceOf(line)].Rect.AnchorMax) = (feet[^1], feet[^1]);
        }
        Show(spiritGridSlot_, party.Spirit, SlotType.Spirit);
        spiritGridSlot_.Stand(PlacesFor(1)[0], plates_[SpiritPlace], RoomAlone);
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

    /// <summary>
    /// For so many in a line, from the furthest to the nearest: shares of its width and height. They stand aslant, so that nobody's plate
    /// reaches the face of the next.
    /// </summary>
    private static Vector2[] PlacesFor(int count) => count switch
    {
        < 2 => [new(0.5f, 0.34f)],
        2 => [new(0.3f, 0.5f), new(0.7f, 0.2f)],
        _ => [new(0.16f, 0.54f), new(0.435f, 0.37f), new(0.71f, 0.2f)],
    };

    private IEnumerable<uBattleEntry_FormationGridSlot> SlotsOf(BattleArrayLine line) =>
        heroGridSlots_.Skip(PartyRules.FirstSlot(line)).Take(PartyRules.SlotsInLine);
    private static int PlaceOf(BattleArrayLine line) => line - BattleArrayLine.Front;
    private static BattleArrayLine LineAt(int place) => place == SpiritPlace ? BattleArrayLine.Front : BattleArrayLine.Front + place;
}
