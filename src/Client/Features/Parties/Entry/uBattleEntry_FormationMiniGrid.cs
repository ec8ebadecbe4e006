using Host;
using Qel.Shared;
using static Kit;

/// <summary>
/// The chosen preset as it stands in battle, each line below what it adds. The front is at the right, next to the enemy.
/// </summary>
public partial class uBattleEntry_FormationMiniGrid : PartyWidget, ILook
{
    // Three for each line, in the order in which the lines are shown.
    [Ui] private List<uBattleEntry_FormationMiniGridSlot> heroGridSlots_;
    [Ui] private uBattleEntry_FormationMiniGridSlot spiritGridSlot_;
    [Ui] private List<LayoutElement> lines_;
    [Ui] private List<Image> bonusIcons_;
    [Ui] private List<QelText> bonuses_;
    [Ui] private List<SceneObject> emptyLines_;
    [Ui] private SceneObject noSpirit_;

    Box ILook.Look()
    {
        var slots = Several(out heroGridSlots_, PartyRules.Slots).Chunk(PartyRules.SlotsInLine).ToList();
        var icons = Several(out bonusIcons_, LinesAsShown.Count, static (out icon, _) => Picture(out icon, "shield", 22));
        var bonuses = Several(out bonuses_, LinesAsShown.Count, static (out bonus, _) => Label(out bonus));
        var empty = Several(out emptyLines_, LinesAsShown.Count, static (out mark, _) => Vacant("helmet").As(out mark));
        var lines = Several(out lines_, LinesAsShown.Count, (out line, i) =>
            Line(Row(Name(LinesAsShown[i]), icons[i], bonuses[i]), [.. slots[i], empty[i]]).As(out line));
        return Row([
                Line(
                        Row(Note("uBattleEntry_FormationGrid.spirit").Tint(GroundSlots.LettersOf(GroundSlots.Spirit))),
                        Widget(out spiritGridSlot_),
                        Vacant("orb").As(out noSpirit_)
                    )
                    .Grow(1.2f),
                .. lines,
            ])
            .Tight();

        // Where three stand beside it, an empty line is hardly wider than its heading.
        static Box Name(BattleArrayLine line)
        {
            var box = Note(out QelText name, "name").Says(LineText(line)).Tint(GroundSlots.LettersOf(GroundSlots.PlaceOf(line)));
            name.Wraps = false;
            return box;
        }
        static Box Line(Box head, params Box[] places) =>
            Column(head.Gap(3).Center().Height(24), Row(places).Tight().Center().Height(uBattleEntry_FormationMiniGridSlot.Size))
                .Tight()
                .On("inset")
                .Pad(6);
        static Box Vacant(string icon) =>
            Row(Picture(icon, 44).Tint(Color.White with { A = 0.25f })).Center().Width(uBattleEntry_FormationMiniGridSlot.Size);
    }

    public void Init(DungeonType dungeonType)
    {
        (dungeonType_, presetIndex_) = (dungeonType, 0);
        RefreshSlots();
    }

    public void HideAll()
    {
        heroGridSlots_.ForEach(static slot => slot.Hide());
        spiritGridSlot_.Hide();
    }

    public void RefreshSlots()
    {
        HideAll();
        if (Party is not { } party) return;
        foreach (var (i, line) in LinesAsShown.Index())
        {
            var heroes = party.HeroesOn(line);
            foreach (var (hero, slot) in heroes.Zip(heroGridSlots_.Skip(i * PartyRules.SlotsInLine))) slot.Show(hero.HeroId, false);
            emptyLines_[i].SetActive(heroes.Count == 0);
            // A fuller line is wider; the emptiest still has room for its heading.
            lines_[i].FlexibleWidth = heroes.Count switch { > 2 => 3.5f, 2 => 2.4f, _ => 1.75f };
            uBattleEntry_FormationStatus.ShowBonus(line, bonusIcons_[i], bonuses_[i]);
        }
        spiritGridSlot_.Show(party.Spirit, true);
        noSpirit_.SetActive(!spiritGridSlot_.SceneObject.ActiveSelf);
    }

    protected override void Redraw() => RefreshSlots();
}

/// <summary>A hero or a spirit in his place. A touch opens his details.</summary>
public class uBattleEntry_FormationMiniGridSlot : QelScenelet, ILook
{
    public const float Size = 90;

    [Ui] private Transform place_;

    private uBattleEntry_LargeHeroSlot? card;

    Box ILook.Look() => Column(Place(out place_).Size(Size)).Hug();

    public void Hide() => SceneObject.SetActive(false);

    public void Show(long id, bool isSpirit)
    {
        if (card == null) card = EntryCard.Make<uBattleEntry_LargeHeroSlot>(place_);
        card.Init(id, isSpirit ? uBattleEntry_LargeHeroSlot.SlotType.Spirit : uBattleEntry_LargeHeroSlot.SlotType.Hero);
        SceneObject.SetActive(card.SceneObject.ActiveSelf);
    }
}
