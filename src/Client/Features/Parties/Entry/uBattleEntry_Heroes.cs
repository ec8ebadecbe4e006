using Host;
using Qel.Shared;
using static Kit;

/// <summary>Who will fight, from head to foot on the stones of his line: the spirit at the left, then the lines up to the front.</summary>
public partial class uBattleEntry_Heroes : PartyWidget, ILook
{
    [Ui] private List<StageMember> members_;

    /// <summary>Leads to where a free place is filled.</summary>
    internal Action? Fill { get; set; }

    Box ILook.Look() => Row(Several(out members_, GameConsts.MaxPartyMembers + 1)).Flush();

    public void Init(DungeonType dungeonType)
    {
        dungeonType_ = dungeonType;
        HideAll();
    }

    public void HideAll() => members_.ForEach(member => member.ShowFree(Fill));

    public void RefreshSlots()
    {
        HideAll();
        if (Party is not { } party) return;
        members_[0].Show(Qel.Logics.Spirit.instance.GetSpirit(party.Spirit));
        var heroes = LinesAsShown.SelectMany(line => party.HeroesOn(line).Select(hero => (hero, line))).ToList();
        // Free places lie beside the spirit, so that the front stays at the right.
        foreach (var ((hero, line), member) in heroes.Zip(members_.Skip(members_.Count - heroes.Count))) member.Show(hero, line);
    }

    protected override void Redraw() => RefreshSlots();
}
