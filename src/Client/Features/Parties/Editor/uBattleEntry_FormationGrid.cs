using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;
using eMode = uBattleEntry_Formation.eMode;
using SlotType = uBattleEntry_FormationGridSlot.SlotType;

/// <summary>The edited party in its lines, each member in a lane of his own, so that a line is as wide as it is strong. It lights the
/// places where the chosen one may go, and tells the editor of touches.</summary>
public class uBattleEntry_FormationGrid : PartyWidget, ILook
{
    /// <summary>Places 0 to 2 are the lines, from the front.</summary>
    public const int SpiritPlace = GroundSlots.Spirit;

    private static readonly string[] names = ["front", "middle", "back", "spirit"];

    // By place: the stone on which nobody stands, its light, and the sign that there is room for one more.
    [Ui] private List<SceneObject> freeList_, selectList_, roomList_;

    // By the slot that they stand for once the lines have closed up.
    [Ui] private List<uBattleEntry_FormationGridSlot> heroGridSlots_;
    [Ui] private uBattleEntry_FormationGridSlot spiritGridSlot_;

    // By place, over all members: neither hat nor broom covers the level of whoever stands behind it.
    [Ui] private List<Transform> plates_;

    [Ui] private Transform lanes_, plateLanes_;

    /// <summary>How large the members are where many lanes share the field, and elsewhere.</summary>
    private const float InCrowd = 0.94f, Usual = 1.1f;

    /// <summary>From so many lanes on the field is crowded.</summary>
    private const float Crowd = 6.5f;

    /// <summary>How much of the field the spirit has, where each hero has 1.</summary>
    public const float SpiritLane = 0.95f;

    /// <summary>The shares of a line with nobody on it, of a stone that waits for somebody, and of the air before the list.</summary>
    private const float LeastLane = 1.15f, FreeLane = 0.8f, Margin = 0.35f;

    /// <summary>How high their feet stand, as shares of the field. Neighbours take turns, so that nobody hides another.</summary>
    private const float FarInCrowd = 0.6f, Far = 0.57f, Near = 0.17f, Between = 0.35f;

    private uBattleEntry_Formation Editor => (uBattleEntry_Formation)ParentUIBase!;

    Box ILook.Look()
    {
        var lights = Several(
            out selectList_,
            SpiritPlace + 1,
            static (out light, _) => GroundSlots.Light().Inside().As(out light).Hidden()
        );
        var room = Several(out roomList_, SpiritPlace + 1, static (out plus, _) => GroundSlots.Plus().As(out plus));
        var free = Several(out freeList_, SpiritPlace + 1, (out stone, place) =>
            Place(GroundSlots.Stone(place).Inside(), lights[place], room[place])
                .As(out stone)
                .At(new(0.5f, Between), GroundSlots.Width, GroundSlots.Height));
        var plates = Several(out plates_, SpiritPlace + 1, static (out plate, _) => Place().As(out plate));
        var figures = Several(out heroGridSlots_, PartyRules.Slots).Chunk(PartyRules.SlotsInLine).ToList();
        int[] lines = [.. LinesAsShown.Select(GroundSlots.PlaceOf)];
        return Layers(
                Row([Spot(SpiritPlace, Widget(out spiritGridSlot_)).Grow(), .. lines.Select(place => Spot(place, figures[place]).Grow())])
                    .Tight()
                    .As(out lanes_),
                Row([plates[SpiritPlace].Grow(), .. lines.Select(place => plates[place].Grow())]).Tight().As(out plateLanes_)
            )
            .Grow();

        Box Spot(int place, params Box[] members)
        {
            var spot = Layers(
                    Place([
                        Lane(GroundSlots.LettersOf(place) with { A = 0.42f }),
                        free[place],
                        .. members,
                    ])
                )
                .As(out Image ground);
            ground.Color = Color.Clear;
            return spot.Named(names[place]).OnClick(OnClickFormationSlot, place);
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
        return lane.Inside(-14, 90, -14, -10);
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
        // Each has a lane of his own, so a line is as wide as it is strong.
        float[] taken = [.. LinesAsShown.Select(line => party.HeroesOn(line).Count + (HasRoom(line) ? FreeLane : 0))];
        float[] widths = [SpiritLane, .. taken.Select(static lanes => MathF.Max(lanes, LeastLane))];
        widths[^1] += Margin;
        Share(lanes_, widths);
        Share(plateLanes_, widths);
        Editor.ShareField(widths);
        var (size, far) = widths.Sum() > Crowd ? (InCrowd, FarInCrowd) : (Usual, Far);
        int before = 0;
        foreach (var (i, line) in LinesAsShown.Index())
        {
            var (heroes, place, width) = (party.HeroesOn(line), GroundSlots.PlaceOf(line), widths[i + 1]);
            float left = (width - taken[i] - (i == LinesAsShown.Count - 1 ? Margin : 0)) / 2;
            foreach (var (hero, slot) in heroes.Zip(SlotsOf(line)))
            {
                Show(slot, hero.HeroId, SlotType.Hero);
                slot.Stand(new((left + 0.5f) / width, Next()), place, plates_[place], size);
                left++;
            }
            roomList_[place].SetActive(HasRoom(line));
            freeList_[place].SetActive(heroes.Count == 0 || HasRoom(line));
            if (!freeList_[place].ActiveSelf) continue;
            var stone = freeList_[place].Rect;
            stone.AnchorMin = stone.AnchorMax = new((left + (HasRoom(line) ? FreeLane / 2 : 0)) / width, Next());
        }
        Show(spiritGridSlot_, party.Spirit, SlotType.Spirit);
        spiritGridSlot_.Stand(new(0.5f, Between), SpiritPlace, plates_[SpiritPlace]);
        freeList_[SpiritPlace].SetActive(party.Spirit == 0);

        float Next() => before++ % 2 == 0 ? far : Near;

        bool HasRoom(BattleArrayLine line) =>
            party.HeroCount < GameConsts.MaxPartyMembers && party.HeroesOn(line).Count < PartyRules.LineCap(line);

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
            selectList_[GroundSlots.PlaceOf(line)].SetActive(true);
            foreach (var slot in SlotsOf(line)) slot.SelectBg(true);
        }
    }

    private void OnBattleLinePartySlotCheck(BattleFormationLinePartySlot message) => Redraw();
    private void OnModeClear(BattleFormationModeClear message) => Redraw();

    /// <summary>Gives the parts of a row such shares of its width, from the left.</summary>
    internal static void Share(Transform row, float[] widths)
    {
        foreach (var (i, width) in widths.Index()) row.Children[i].GetComponent<LayoutElement>()!.FlexibleWidth = width;
    }

    private IEnumerable<uBattleEntry_FormationGridSlot> SlotsOf(BattleArrayLine line) =>
        heroGridSlots_.Skip(PartyRules.FirstSlot(line)).Take(PartyRules.SlotsInLine);
    private static BattleArrayLine LineAt(int place) => place == SpiritPlace ? BattleArrayLine.Front : BattleArrayLine.Front + place;
}
