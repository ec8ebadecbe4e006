using Host;
using Qel.Shared;
using static Kit;

/// <summary>Who will fight, from head to foot on the stones of his line, with what strengthens it below: the spirit at the left, then the
/// lines up to the front.</summary>
public partial class uBattleEntry_Heroes : PartyWidget, ILook
{
    [Ui] private StageMember spiritSlot_;
    [Ui] private List<StageMember> heroSlots_;
    [Ui] private uBattleEntry_FormationStatus lines_;

    /// <summary>The share of the width that an empty line has: hardly room for its bonus.</summary>
    private const float LeastLine = 0.12f;

    /// <summary>Leads to where a free place is filled.</summary>
    internal Action? Fill { get; set; }

    Box ILook.Look() => Column(
        Row([Widget(out spiritSlot_), .. Several(out heroSlots_, GameConsts.MaxPartyMembers)]).Flush().Grow(),
        Widget(out lines_).Height(uBattleEntry_FormationStatus.Height)).Gap(6);

    public void Init(DungeonType dungeonType)
    {
        dungeonType_ = dungeonType;
        lines_.Init(dungeonType, tellsMore: false);
        HideAll();
    }

    public void HideAll()
    {
        spiritSlot_.ShowFree(Fill);
        heroSlots_.ForEach(slot => slot.ShowFree(Fill));
    }

    public void RefreshSlots()
    {
        if (Party is not { } party) return;
        HideAll();
        spiritSlot_.Show(Qel.Logics.Spirit.instance.GetSpirit(party.Spirit));
        var heroes = LinesAsShown.SelectMany(line => party.HeroesOn(line).Select(hero => (hero, line))).ToList();
        // Free places lie beside the spirit, so that the front stays at the right.
        foreach (var ((hero, line), slot) in heroes.Zip(heroSlots_.Skip(heroSlots_.Count - heroes.Count))) slot.Show(hero, line);
        float free = heroSlots_.Count - heroes.Count;
        lines_.Share([1 + free, .. LinesAsShown.Select(line => (float)party.HeroesOn(line).Count)], LeastLine);
    }

    protected override void Redraw() => RefreshSlots();
}
