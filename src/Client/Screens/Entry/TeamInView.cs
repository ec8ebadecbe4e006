using Host;
using Qel.Shared;
using static Kit;

/// <summary>Keeps the heroes at the place of a battle the same as those of the chosen preset.</summary>
public class TeamInView : PartyWidget, ILook
{
    private DungeonTable? place;

    Box ILook.Look() => Place();

    public void Follow(DungeonTable dungeon, DungeonType content)
    {
        (place, dungeonType_, presetIndex_) = (dungeon, content, FirstPreset(content));
        Redraw();
    }

    protected override void Redraw()
    {
        if (place is not null && Party is { } party) BattleOutlook.ShowTeam(place, party.HeroesInOrder());
    }
}
