using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The party that will fight: its preset, its heroes in their lines, and its strength.</summary>
public class PartyOverview : Component, ILook
{
    [Ui] private uBattleEntry_PartySelector partySelector_;
    [Ui] private uBattleEntry_FormationMiniGrid formationGrid_;
    [Ui] private uBattleEntry_PartyStatus partyStatus_;

    Box ILook.Look() => Column(
        Widget(out partySelector_),
        Widget(out formationGrid_),
        Row(Widget(out partyStatus_).Grow(), Button(OnPartyFormation).WithIcon("flag").Width(240).Height(48)).Height(48));

    /// <param name="panel">What stands beside the party.</param>
    public void Init(DungeonType dungeonType, SceneObject? panel = null)
    {
        partyStatus_.ShowPower(panel == null || panel.GetComponentInChildren<PowerCheck>() == null);
        formationGrid_.Init(dungeonType);
        partyStatus_.Init(dungeonType);
        // Last, since it tells the others which preset to show.
        partySelector_.Init(dungeonType);
    }

    /// <summary>The content begins with this preset the next time.</summary>
    public void KeepPreset() => Party.instance.SetContentsPartyIndexChange(partySelector_.DungeonType, partySelector_.PresetIndex);

    public void OnPartyFormation()
    {
        KeepPreset();
        ContentHelper.OnPartyFormation();
    }
}
