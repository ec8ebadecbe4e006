using Host;
using Qel.Shared;
using static Kit;

/// <summary>Who will fight, from head to foot on the stones of his line: the spirit at the left, then the lines up to the front.</summary>
public partial class uBattleEntry_Heroes : PartyWidget, ILook
{
    [Ui] private StageMember spiritSlot_;
    [Ui] private List<StageMember> heroSlots_;

    /// <summary>Leads to where a free place is filled.</summary>
    internal Action? Fill { get; set; }

    Box ILook.Look() => Row([Widget(out spiritSlot_), .. Several(out heroSlots_, GameConsts.MaxPartyMembers)]).Flush();

    public void Init(DungeonType dungeonType)
    {
        dungeonType_ = dungeonType;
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
    }

    protected override void Redraw() => RefreshSlots();
}
