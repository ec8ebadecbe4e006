using Host;
using Qel.Shared;
using static Kit;

/// <summary>Where the heroes of the chosen preset stand.</summary>
public class uBattleEntry_FormationMiniGrid : PartyWidget, ILook, ISample
{
    public const float Height = 236;

    // Three for each line, in the order in which the lines are shown.
    [Ui] private List<uBattleEntry_FormationMiniGridSlot> heroGridSlots_;
    [Ui] private uBattleEntry_FormationMiniGridSlot spiritGridSlot_;

    Box ILook.Look()
    {
        var lines = Several(out heroGridSlots_, PartyRules.Slots).Chunk(PartyRules.SlotsInLine).Select(static cards => Column(cards).Tight().Center().On("inset"));
        return Row([Column(Widget(out spiritGridSlot_)).Center().On("inset"), .. lines]).Tight().Width(332).Height(Height);
    }

    void ISample.Fill() => Init(DungeonType.Normal);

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
        foreach (var (line, slots) in LinesAsShown.Zip(heroGridSlots_.Chunk(PartyRules.SlotsInLine)))
            foreach (var (hero, slot) in party.HeroesOn(line).Zip(slots)) slot.Show(hero.HeroId, false);
        spiritGridSlot_.Show(party.Spirit, true);
    }

    protected override void Redraw() => RefreshSlots();
}

/// <summary>Only the face of a hero or a spirit, in the colour of its tier.</summary>
public class uBattleEntry_FormationMiniGridSlot : QelScenelet, ILook
{
    [Ui] private uItemCard itemSlot_;

    Box ILook.Look()
    {
        var place = new Box("slot").Size(72);
        Widget(out itemSlot_).Element.Fill(place.Element);
        return place;
    }

    public void Show() => SceneObject.SetActive(true);
    public void Hide() => SceneObject.SetActive(false);

    public void Show(long id, bool isSpirit)
    {
        var skin = isSpirit ? Qel.Logics.Spirit.instance.GetSpirit(id)?.UnitSkinTable : Qel.Logics.Hero.instance.GetHero(id)?.SkinTable;
        SceneObject.SetActive(skin is not null);
        if (skin is null) return;
        uItemCardFunc.InitHero(itemSlot_, skin, applyStar: false);
        itemSlot_.SetBattleTypeObject(!isSpirit);
        itemSlot_.SetRankObject(false);
        itemSlot_.SetBottomObject(false);
        itemSlot_.SetLevelTextObject(false);
    }
}
