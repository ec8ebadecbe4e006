using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The party that will fight: its preset, its cards, its lines and its strength.</summary>
public class PartyOverview : Component, ILook
{
    [Ui] private uBattleEntry_PartySelector partySelector_;
    [Ui] private uBattleEntry_Heroes heores_;
    [Ui] private uBattleEntry_PartyStatus partyStatus_;
    [Ui] private uBattleEntry_FormationStatus FormationStatus_;
    [Ui] private uBattleEntry_FormationMiniGrid formationGrid_;

    Box ILook.Look() => Column(
        Widget(out partySelector_),
        Widget(out heores_),
        Space(),
        Widget(out partyStatus_),
        Space(),
        Row(Widget(out formationGrid_), Column(Widget(out FormationStatus_), Space(), Button(OnPartyFormation).WithIcon("flag").Height(62))).Height(uBattleEntry_FormationMiniGrid.Height));

    public void Init(DungeonType dungeonType)
    {
        heores_.Init(dungeonType);
        partyStatus_.Init(dungeonType);
        FormationStatus_.Init(dungeonType);
        formationGrid_.Init(dungeonType);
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
